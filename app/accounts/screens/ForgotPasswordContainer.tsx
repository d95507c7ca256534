import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showSuccess } from '../../core/errors/flashMessages';
import { navigate } from '../../core/navigation/navigate';
import { AuthNavigatorNodes } from '../../core/navigation/routes';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { ProgressButton } from '../../ui';
import { showAuthError } from '../authErrors';
import { AuthService } from '../AuthService';
import { AuthPage } from './AuthPage';
import { EmailField } from './fields';

export function ForgotPasswordContainer() {
  const navigation = useNavigation();
  const backToSignIn = () => navigate(navigation, AuthNavigatorNodes.SignIn);

  function emailSent() {
    showSuccess('Email sent');
    if (navigation.isFocused()) backToSignIn();
  }

  return (
    <ForgotPassword
      onResetPress={({ email }) =>
        AuthService.getInstance().resetPassword(email).then(emailSent, showAuthError)
      }
      onSignInPress={backToSignIn}
    />
  );
}

interface Props {
  onResetPress(formData: { email: string }): void;
  onSignInPress(): void;
}

function ForgotPassword({ onResetPress, onSignInPress }: Props) {
  const [email, setEmail] = useState<string>();
  const submit = email ? () => onResetPress({ email }) : undefined;
  return (
    <AuthPage
      title={tr('screens.forgotPassword.title')}
      subtitle={tr('screens.forgotPassword.enterEmail')}
      link={{ text: tr('screens.forgotPassword.haveAcc'), onPress: onSignInPress }}
    >
      <EmailField
        placeholder={tr('screens.forgotPassword.email')}
        onChangeText={setEmail}
        onSubmitEditing={submit}
      />
      <ProgressButton
        text={tr('screens.forgotPassword.reset')}
        disabled={!submit}
        onPress={submit}
        style={{ marginTop: space(3) }}
      />
    </AuthPage>
  );
}
