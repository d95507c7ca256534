import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { flashBar } from '../../core/errors/flashBar';
import { showInfo } from '../../core/errors/flashMessages';
import { AuthNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { ProgressButton, type TextInputHandle } from '../../ui';
import { AuthService } from '../AuthService';
import { MIN_PASSWORD_LENGTH } from '../validators';
import { AuthPage } from './AuthPage';
import { EmailField, PasswordField } from './fields';
import { SocialAuth, type SocialPresses, useSocialSignIn } from './SocialAuth';
import { useAccountRequest } from './useAccountRequest';
import { useAuthNavigation } from './useAuthNavigation';
import { useSkipLogin } from './useSkipLogin';

export function SignUpContainer() {
  const request = useAccountRequest();
  const { pending, run } = request;
  const socialPresses = useSocialSignIn(run);
  const skipLogin = useSkipLogin(request);
  const hintWanted = useRef(false);
  useAuthNavigation(useNavigation(), AuthNavigatorNodes.SignUp);

  /** Called after each key, but shows the hint only when the password becomes too short. */
  function showPasswordHint(wanted: boolean) {
    if (wanted === hintWanted.current) return;
    hintWanted.current = wanted;
    const shown = flashBar.current();
    if (wanted) showInfo(tr('common.warning'), tr('screens.signUp.passwordLength'));
    else if (shown) flashBar.hide(shown);
  }

  return (
    <SignUp
      {...socialPresses}
      pending={pending}
      onSkipLogin={skipLogin}
      onSignUpPress={({ email, password }) =>
        run('signUp', () => AuthService.getInstance().signUp(email.trim(), password))
      }
      onSignInPress={() => rootStore.auth.setNextRoute(AuthNavigatorNodes.SignIn)}
      onShowInfo={(_, password) => showPasswordHint(password.length < MIN_PASSWORD_LENGTH)}
    />
  );
}

interface Props extends SocialPresses {
  pending: boolean;
  onSkipLogin(): void;
  onSignUpPress(formData: { email: string; password: string }): void;
  onSignInPress(): void;
  onShowInfo(invalid: boolean, password: string): void;
}

function SignUp({ pending, onSkipLogin, onSignUpPress, onSignInPress, onShowInfo, ...socialPresses }: Props) {
  const [email, setEmail] = useState<string>();
  const [password, setPassword] = useState<string>();
  const passwordField = useRef<TextInputHandle>(null);
  const submit = email && password ? () => onSignUpPress({ email, password }) : undefined;
  return (
    <AuthPage
      title={tr('screens.signUp.create')}
      link={{ text: tr('screens.signUp.haveAcc'), onPress: onSignInPress }}
      onSkipLogin={onSkipLogin}
    >
      <EmailField
        returnKeyType="next"
        onChangeText={setEmail}
        onSubmitEditing={submit ?? (() => passwordField.current?.focus())}
        blurOnSubmit={false}
      />
      <PasswordField
        ref={passwordField}
        placeholder={tr('screens.signUp.password')}
        errorText={tr('screens.signUp.passwordRule')}
        autoComplete="new-password"
        onChangeText={setPassword}
        onShowInfo={onShowInfo}
        onSubmitEditing={submit}
      />
      <ProgressButton
        text={tr('screens.signUp.signUp')}
        pending={pending}
        disabled={!submit}
        onPress={submit}
        style={{ marginTop: space(3) }}
      />
      <SocialAuth hint={tr('screens.signUp.signInSocial')} {...socialPresses} />
    </AuthPage>
  );
}
