import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { navigate } from '../../core/navigation/navigate';
import { AuthNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { space, touchTarget } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { PersonIconFill, ProgressButton, Text, Touchable, ValidationInput } from '../../ui';
import { AuthService } from '../AuthService';
import { EmailOrUsernameValidator } from '../validators';
import { AuthPage } from './AuthPage';
import { PasswordField } from './fields';
import { SocialAuth, type SocialPresses, useSocialSignIn } from './SocialAuth';
import { useAccountRequest } from './useAccountRequest';
import { useAuthNavigation } from './useAuthNavigation';

export function SignInContainer() {
  const navigation = useNavigation();
  const { pending, run } = useAccountRequest();
  const socialPresses = useSocialSignIn(run);
  useAuthNavigation(navigation, AuthNavigatorNodes.SignIn);
  return (
    <SignIn
      {...socialPresses}
      pending={pending}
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
  onSignInPress(formData: { username: string; password: string }): void;
  onSignUpPress(): void;
  onForgotPasswordPress(): void;
}

function SignIn({ pending, onSignInPress, onSignUpPress, onForgotPasswordPress, ...socialPresses }: Props) {
  const [username, setUsername] = useState<string>();
  const [password, setPassword] = useState<string>();
  const submit = username && password ? () => onSignInPress({ username, password }) : undefined;
  return (
    <AuthPage
      title={tr('screens.signIn.signInToAcc')}
      link={{ text: tr('screens.signIn.noAcc'), onPress: onSignUpPress }}
    >
      <ValidationInput
        allowProfanity
        placeholder={tr('screens.signIn.username')}
        icon={PersonIconFill}
        validator={EmailOrUsernameValidator}
        autoComplete="username"
        autoCorrect={false}
        onChangeText={setUsername}
        onSubmitEditing={submit}
      />
      <PasswordField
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
    minHeight: touchTarget,
    marginTop: -space(3),
    marginBottom: -space(1),
  },
});
