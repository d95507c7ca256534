import { AccessibilityInfo, type ViewProps } from 'react-native';

/** Lets a screen reader say what nobody asked for. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);

/** The properties of the view around these texts: a screen reader says whose they are. Phones hear it as one thing. */
export const saidBy = (
  name: string,
  ...texts: string[]
): Pick<ViewProps, 'accessible' | 'role' | 'aria-label'> => ({
  accessible: true,
  'aria-label': [name, ...texts].filter(Boolean).join(', '),
});
