import { requireNativeModule } from 'expo';

/** Both functions take a content URI. */
export type InstagramModule = Record<'sharePhoto' | 'shareVideo', (uri: string) => Promise<void>>;

/** The native module `modules/instagram-share`, which only Android has. */
export const instagramModule = (): InstagramModule | undefined => requireNativeModule('InstagramShare');
