import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { makeProfileParams } from '../../core/navigation/profileParams';
import { ProfileNavigatorNodes } from '../../core/navigation/routes';

/** Opens a user's profile on top of the screen. The function stays the same, so rows may be handed it. */
export function useOpenProfile(): (user: { id: string; username: string }) => void {
  const navigation = useNavigation();
  return useCallback(
    (user) =>
      navigation.dispatch(StackActions.push(ProfileNavigatorNodes.UserByIdProfile, makeProfileParams(user))),
    [navigation],
  );
}
