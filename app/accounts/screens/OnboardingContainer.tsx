import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent } from 'react';

import { logCatch } from '../../core/errors/logError';
import { AuthNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { smoothTimer } from '../../core/timers';
import { routeToFollow } from '../accountRules';
import { AuthService } from '../AuthService';
import { DarkScene } from './DarkScene';
import { Onboarding } from './Onboarding';
import { useAccountRequest } from './useAccountRequest';
import { useAuthNavigation } from './useAuthNavigation';

const AUTO_START_DELAY = 300;

export const OnboardingContainer = observer(function OnboardingContainer() {
  const { pending, run } = useAccountRequest({ startsPending: true });
  const service = AuthService.getInstance();
  useAuthNavigation(useNavigation(), AuthNavigatorNodes.Onboarding);

  // The user didn't ask for it, so a failure is only logged.
  const startByItself = useEffectEvent(() =>
    run('start', () => service.startByItself(), logCatch('Unable to Sign In Anonymously')),
  );
  useEffect(() => {
    const timer = smoothTimer(() => startByItself(), AUTO_START_DELAY);
    return () => clearTimeout(timer);
  }, []);

  // After a sign-out this screen opens too, but goes straight on to the form.
  const isSkipped = routeToFollow(rootStore.auth.nextRoute, AuthNavigatorNodes.Onboarding) !== undefined;
  return (
    <DarkScene>
      {!isSkipped && (
        <Onboarding pending={pending} onSkipLogin={() => run('skip', () => service.signInAnonymously())} />
      )}
    </DarkScene>
  );
});
