import { Platform } from 'react-native';

/** Keeps a drawing unmirrored on a right-to-left phone. The page is never mirrored, and refuses this style. */
export const leftToRight: { direction?: 'ltr' } = Platform.OS === 'web' ? {} : { direction: 'ltr' };
