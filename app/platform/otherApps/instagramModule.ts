import { requireNativeModule } from 'expo';

/** Each takes a content URI. */
export type InstagramModule = Record<'sharePhoto' | 'shareVideo', (uri: string) => Promise<void>>;

/** Only Android has it (`modules/instagram-share`). */
export const instagramModule = (): InstagramModule | undefined => requireNativeModule('InstagramShare');
