/** The refresh token of this browser's guest, if the browser has deleted the stored session. Phones keep theirs. */
export const guestCookie = {
  read: (): string | undefined => undefined,
  /** After a sign-in or a sign-out. */
  remove() {},
};
