import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';

/**
 * Deep links: a link to a squad arrives at an open squad screen as new parameters. For another squad the
 * screen is replaced, which asks about unsaved edits like any other way out.
 */
export function useReopening(
  { navigation, route }: ScreenProps<'squad' | 'fantasySquad'>,
  isSameSquad: boolean,
): void {
  const seen = useRef(route.params);
  useEffect(() => {
    if (route.params !== seen.current && !isSameSquad)
      navigation.dispatch(StackActions.replace(route.name, route.params));
    seen.current = route.params;
  });
}
