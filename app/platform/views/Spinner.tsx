import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { tr } from '../../i18n/tr';

/** The system's spinner, with a label for screen readers. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator aria-label={tr('common.loading')} {...props} />
);
