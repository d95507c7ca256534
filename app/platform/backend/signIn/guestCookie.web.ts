import { pageLocalStorage } from '../../storage/pageLocalStorage';
import { GUEST_COOKIE } from '../protocol';
import type * as Phones from './guestCookie';

/**
 * `remove` leaves a note here, and the browser deletes it together with the session. As long as it is there, the
 * cookie doesn't count: after a crash, or in another tab, a removed cookie can still be there.
 */
const notes = pageLocalStorage('guestCookie');
const REMOVED = 'removed';

function cookieJar(): Pick<Document, 'cookie'> {
  try {
    void document.cookie;
    return document;
  } catch {
    // There is no page (in Node), or it is in a sandboxed frame.
    return { cookie: '' };
  }
}

export const guestCookie: typeof Phones.guestCookie = {
  read: () => (notes.get(REMOVED) ? undefined : cookieJar().cookie.match(`${GUEST_COOKIE}=([^;]+)`)?.[1]),
  remove() {
    notes.set(REMOVED, 'yes');
    cookieJar().cookie = `${GUEST_COOKIE}=; Max-Age=0; Path=/; Secure`;
  },
};
