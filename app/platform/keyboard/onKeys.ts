import type { ViewProps } from 'react-native';

/** Actions by the browser's key names: "ArrowDown", "Enter", " ". */
export type KeyActions = Record<string, (() => void) | undefined>;

/** Returns the properties that make a focused view handle keys. Only for the browser. */
export const onKeys = (_actions: KeyActions): Pick<ViewProps, 'onKeyDown'> => ({});
