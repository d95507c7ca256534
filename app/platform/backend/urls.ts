import { defaultServer } from './defaultServer';
import { LIVE_PATH, SUPPORT_ADDRESS } from './protocol';

const base = (setting: string | undefined, fallback: () => string) =>
  (setting || fallback()).replace(/\/+$/, '');

/**
 * Every address is a build setting with a local default, and none ends in "/". They are read at each use,
 * so a test points the app at its own server by setting EXPO_PUBLIC_SERVER_URL.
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
  /** Where users write to, and where their reports go. */
  get supportMail(): string {
    return process.env.EXPO_PUBLIC_SUPPORT_MAIL || SUPPORT_ADDRESS;
  },
  /** Where the app's own mails come from. */
  get senderMail(): string {
    return process.env.EXPO_PUBLIC_SENDER_MAIL || urls.supportMail;
  },
};
