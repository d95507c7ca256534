import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { takeBackButton } from '../../platform/device/backButton';
import { AuthService } from '../AuthService';
import type { useAccountRequest } from './useAccountRequest';

/** Leaves a form for the tabs. `goBack` would not work: the previous screen opens `nextRoute` again. */
export function useSkipLogin({ pending, run }: ReturnType<typeof useAccountRequest>): () => void {
  // Not while a sign-in runs: a new guest would replace that account.
  const skipLogin = () => void (pending || run('skip', () => AuthService.getInstance().skipLogin()));
  const onBack = useEffectEvent(skipLogin);
  const focused = useIsFocused();
  useEffect(() => (focused ? takeBackButton(() => onBack()) : undefined), [focused]);
  return skipLogin;
}
