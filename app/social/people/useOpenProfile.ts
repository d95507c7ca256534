import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { push } from '../../core/navigation/navigate';
import { makeProfileParams } from '../../core/navigation/profileParams';
import { ProfileNavigatorNodes } from '../../core/navigation/routes';

/** Returns a function that opens a user's profile. It is stable, so rows don't re-render. */
export function useOpenProfile(): (user: { id: string; username: string }) => void {
  const navigation = useNavigation();
  return useCallback(
    (user) => push(navigation, ProfileNavigatorNodes.UserByIdProfile, makeProfileParams(user)),
    [navigation],
  );
}
