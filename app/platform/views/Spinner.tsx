import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { tr } from '../../i18n/tr';

/** The system's wheel for a short wait, with a name for screen readers. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator aria-label={tr('common.loading')} {...props} />
);
