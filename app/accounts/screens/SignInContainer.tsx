import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { navigate } from '../../core/navigation/navigate';
import { AuthNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import {
  PersonIconFill,
  ProgressButton,
  Text,
  type TextInputHandle,
  Touchable,
  ValidationInput,
} from '../../ui';
import { AuthService } from '../AuthService';
import { EmailOrUsernameValidator } from '../validators';
import { AuthPage } from './AuthPage';
import { PasswordField } from './fields';
import { SocialAuth, type SocialPresses, useSocialSignIn } from './SocialAuth';
import { useAccountRequest } from './useAccountRequest';
import { useAuthNavigation } from './useAuthNavigation';
import { useSkipLogin } from './useSkipLogin';

export function SignInContainer() {
  const navigation = useNavigation();
  const request = useAccountRequest();
  const { pending, run } = request;
  const socialPresses = useSocialSignIn(run);
  const skipLogin = useSkipLogin(request);
  useAuthNavigation(navigation, AuthNavigatorNodes.SignIn);
  return (
    <SignIn
      {...socialPresses}
      pending={pending}
      onSkipLogin={skipLogin}
      onSignInPress={({ username, password }) =>
        run('signIn', () => AuthService.getInstance().signIn(username, password))
      }
      onSignUpPress={() => rootStore.auth.setNextRoute(AuthNavigatorNodes.SignUp)}
      onForgotPasswordPress={() => navigate(navigation, AuthNavigatorNodes.ForgotPassword)}
    />
  );
}

interface Props extends SocialPresses {
  pending: boolean;
  onSkipLogin(): void;
  onSignInPress(formData: { username: string; password: string }): void;
  onSignUpPress(): void;
  onForgotPasswordPress(): void;
}

function SignIn({
  pending,
  onSkipLogin,
  onSignInPress,
  onSignUpPress,
  onForgotPasswordPress,
  ...socialPresses
}: Props) {
  const [username, setUsername] = useState<string>();
  const [password, setPassword] = useState<string>();
  const passwordField = useRef<TextInputHandle>(null);
  const submit = username && password ? () => onSignInPress({ username, password }) : undefined;
  return (
    <AuthPage
      title={tr('screens.signIn.signInToAcc')}
      link={{ text: tr('screens.signIn.noAcc'), onPress: onSignUpPress }}
      onSkipLogin={onSkipLogin}
    >
      <ValidationInput
        allowProfanity
        placeholder={tr('screens.signIn.username')}
        icon={PersonIconFill}
        validator={EmailOrUsernameValidator}
        autoComplete="username"
        autoCorrect={false}
        returnKeyType="next"
        onChangeText={setUsername}
        onSubmitEditing={submit ?? (() => passwordField.current?.focus())}
        blurOnSubmit={false}
      />
      <PasswordField
        ref={passwordField}
        placeholder={tr('screens.signIn.password')}
        autoComplete="current-password"
        onChangeText={setPassword}
        onSubmitEditing={submit}
      />
      <Touchable onPress={onForgotPasswordPress} style={styles.forgotPassword}>
        <Text category="s2" appearance="hint">
          {tr('screens.signIn.forgotPassword')}
        </Text>
      </Touchable>
      <ProgressButton
        text={tr('screens.signIn.signIn')}
        pending={pending}
        disabled={!submit}
        onPress={submit}
      />
      <SocialAuth hint={tr('screens.signIn.signInSocial')} {...socialPresses} />
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  forgotPassword: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    marginTop: -space(3),
    marginBottom: -space(1),
  },
});
