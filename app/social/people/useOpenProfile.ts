import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { push } from '../../core/navigation/navigate';
import { makeProfileParams } from '../../core/navigation/profileParams';

/** Opens a user's profile on top of the screen. The function stays the same, so rows may be handed it. */
export function useOpenProfile(): (user: { id: string; username: string }) => void {
  const navigation = useNavigation();
  return useCallback((user) => push(navigation, 'userByIdProfile', makeProfileParams(user)), [navigation]);
}
