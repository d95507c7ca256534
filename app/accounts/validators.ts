// No flags on these: "u" or "i" would change the answer for emoji and accents.
const PATTERN_NAME = /^[^0-9]\w+$/;
const PATTERN_EMAIL = /\S+@\S+\.\S+/;
const PATTERN_PASSWORD = /^(?!.* )([a-zA-Z0-9]).{7,25}$/;

/** A user name is part of a record's path, where these have a meaning of their own. */
const PATH_CHARACTERS = /[[\]#$/.]/;

/** With such a character in front, a name would look exactly like somebody else's. */
const INVISIBLE = /[\p{Z}\p{C}\p{Default_Ignorable_Code_Point}\u2800]/u;

const MAX_USERNAME_LENGTH = 64;

type Validator = (text: string) => boolean;

/** The server holds names to this rule too. */
export const UsernameValidator: Validator = (text) =>
  text.length <= MAX_USERNAME_LENGTH &&
  PATTERN_NAME.test(text) &&
  !PATH_CHARACTERS.test(text) &&
  !INVISIBLE.test(text);

export const EmailValidator: Validator = (text) => PATTERN_EMAIL.test(text);

/** Keyboards like to end a completed word with a blank. */
export const EmailOrUsernameValidator: Validator = (text) =>
  UsernameValidator(text.trim()) || EmailValidator(text);

export const PasswordValidator: Validator = (text) => PATTERN_PASSWORD.test(text);

export const LimitedStringValidator =
  (longest: number): Validator =>
  (text) =>
    text.length <= longest;
