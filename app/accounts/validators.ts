// No flags: "u" or "i" would change the result for emoji and accented letters.
const PATTERN_NAME = /^[^0-9]\w+$/;
const PATTERN_EMAIL = /\S+@\S+\.\S+/;
const PATTERN_PASSWORD = /^(?!.* )([a-zA-Z0-9]).{7,25}$/;
export const MIN_PASSWORD_LENGTH = 8;

/** A user name is part of a record's path, where these characters have a special meaning. */
const PATH_CHARACTERS = /[[\]#$/.]/;

/** With such a first character, a name would look exactly like another user's. */
const INVISIBLE = /[\p{Z}\p{C}\p{Default_Ignorable_Code_Point}\u2800]/u;

export const MAX_USERNAME_LENGTH = 64;

/** The server uses these two limits too. */
export const MAX_NAME_LENGTH = 30;
export const MAX_BIO_LENGTH = 600;

type Validator = (text: string) => boolean;

/** The server uses this rule too. */
export const UsernameValidator: Validator = (text) =>
  text.length <= MAX_USERNAME_LENGTH &&
  PATTERN_NAME.test(text) &&
  !PATH_CHARACTERS.test(text) &&
  !INVISIBLE.test(text);

export const EmailValidator: Validator = (text) => PATTERN_EMAIL.test(text);

/** Trims a user name, because keyboards add a space after a completed word. */
export const EmailOrUsernameValidator: Validator = (text) =>
  UsernameValidator(text.trim()) || EmailValidator(text);

/** The server uses this rule too. */
export const PasswordValidator: Validator = (text) => PATTERN_PASSWORD.test(text);

export const LimitedStringValidator =
  (maxLength: number): Validator =>
  (text) =>
    text.length <= maxLength;
