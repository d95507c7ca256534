// Browsers don't say these things about themselves, so another of their features has to tell. The versions are
// from the package @mdn/browser-compat-data.

/** All browsers on iPhones and iPads are built on Safari's engine. Only they know this property. */
export const isIosBrowser = (): boolean => CSS.supports('-webkit-touch-callout', 'none');

/**
 * Whether another app, such as a chat app, shows the page. Android marks these browsers with "; wv", and on
 * iPhones they don't call themselves "Safari".
 */
export function isInsideApp(): boolean {
  const { userAgent } = navigator;
  return isIosBrowser() ? !userAgent.includes('Safari') : userAgent.includes('; wv)');
}

/**
 * Whether the browser surely reports that the user has cancelled a file dialog. Safari does so from 16.4 on,
 * which also brought this selector. Chrome does so from 113 on, and has the selector since 120.
 */
export const reportsCancelledFileDialogs = (): boolean => CSS.supports('selector(:dir(ltr))');
