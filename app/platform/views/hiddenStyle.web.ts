import type { hiddenStyle as phoneStyle } from './hiddenStyle';

// The Tab key would still walk through what is only transparent.
export const hiddenStyle = { visibility: 'hidden' } as typeof phoneStyle;
