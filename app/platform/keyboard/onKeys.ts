import type { ViewProps } from 'react-native';

/** What each key does, by its name in the browser: "ArrowDown", "Enter", " ". */
export type KeyActions = Record<string, (() => void) | undefined>;

/** The properties that make a focused view answer to keys. Phones have nothing to add. */
export const onKeys = (_actions: KeyActions): Pick<ViewProps, 'onKeyDown'> => ({});
