import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import { onProfilePress } from '../../ui';

/** Opens a user's profile on top of the screen. The function stays the same, so rows may be handed it. */
export function useOpenProfile(): (user: { id: string; username: string }) => void {
  const navigation = useNavigation() as ScreenProps<'userByIdProfile'>['navigation'];
  return useCallback((user) => onProfilePress(user, { navigation }), [navigation]);
}
