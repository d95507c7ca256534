import { AccessibilityInfo, type ViewProps } from 'react-native';

/** Makes a screen reader read a text aloud, without a change of focus. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);

/**
 * Accessibility properties for the view around `texts`: a screen reader also reads the name of their author.
 * On phones, name and texts are one element.
 */
export const saidBy = (
  name: string,
  ...texts: string[]
): Pick<ViewProps, 'accessible' | 'role' | 'aria-label'> => ({
  accessible: true,
  'aria-label': [name, ...texts].filter(Boolean).join(', '),
});
