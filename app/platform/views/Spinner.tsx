import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { platformTexts } from '../texts/platformTexts';

/** The system's wheel for a short wait, with a name for screen readers. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator aria-label={platformTexts.loading} {...props} />
);
