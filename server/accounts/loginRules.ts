import { ApiError } from '../base/ApiError.ts';

const EMAIL = /^[^\s@\p{Cc}]+@[^\s@\p{Cc}]+\.[^\s@\p{Cc}]+$/u;
const MAX_EMAIL_LENGTH = 254;

export const PASSWORD_RULE =
  'Use 8 to 26 characters with no spaces, starting with a letter (A to Z) or number.';

/** Returns the email address in the form in which it is stored and looked up. */
export function normalEmail(typed: string): string {
  const email = typed.trim().toLowerCase();
  if (email.length > MAX_EMAIL_LENGTH || !EMAIL.test(email)) {
    throw new ApiError('auth/invalid-email', 'This is not an email address.');
  }
  return email;
}
