import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { takeBackButton } from '../../platform/device/backButton';
import { AuthService } from '../AuthService';
import type { useAccountRequest } from './useAccountRequest';

/** The way from a form into the tabs. Plain going back is none: the screen below follows `nextRoute` here again. */
export function useSkipLogin({ pending, run }: ReturnType<typeof useAccountRequest>): () => void {
  // A new guest would take the place of the account that is just being signed in.
  const skipLogin = () => void (pending || run('skip', () => AuthService.getInstance().skipLogin()));
  const onBack = useEffectEvent(skipLogin);
  const focused = useIsFocused();
  useEffect(() => (focused ? takeBackButton(() => onBack()) : undefined), [focused]);
  return skipLogin;
}
