import { defaultServer } from './defaultServer';
import { LIVE_PATH, SUPPORT_ADDRESS } from './protocol';

const base = (setting: string | undefined, fallback: () => string) =>
  (setting || fallback()).replace(/\/+$/, '');

/**
 * Every URL is a build setting with a local default, and none ends in "/". The settings are read at each use,
 * so that a test can set EXPO_PUBLIC_SERVER_URL to its own server.
 */
export const urls = {
  get server(): string {
    return base(process.env.EXPO_PUBLIC_SERVER_URL, defaultServer);
  },
  get graphql(): string {
    return `${urls.server}/graphql`;
  },
  get live(): string {
    return `${urls.server.replace(/^http/, 'ws')}${LIVE_PATH}`;
  },
  get pictures(): string {
    return base(process.env.EXPO_PUBLIC_PICTURES_URL, () => `${urls.server}/pictures`);
  },
  /** The host of the file storage's second bucket, for the media of posts. */
  get postsBucket(): string {
    return base(process.env.EXPO_PUBLIC_POSTS_BUCKET_URL, () => urls.server);
  },
  get ai(): string {
    return base(process.env.EXPO_PUBLIC_AI_URL, () => `${urls.server}/ai`);
  },
  get website(): string {
    return base(process.env.EXPO_PUBLIC_WEBSITE_URL, () => urls.server);
  },
  /** One of the product's web pages, such as "terms". */
  page: (name: string): string => `${urls.website}/${name}`,
  /** The address for users' mails and reports. */
  get supportMail(): string {
    return process.env.EXPO_PUBLIC_SUPPORT_MAIL || SUPPORT_ADDRESS;
  },
  /** The sender of the app's own mails. */
  get senderMail(): string {
    return process.env.EXPO_PUBLIC_SENDER_MAIL || urls.supportMail;
  },
};
