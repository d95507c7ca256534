import { useState } from 'react';

import { tr } from '../../i18n/tr';
import {
  EmailIconFill,
  EyeOffIconFill,
  EyeOnIconFill,
  ValidationInput,
  type ValidationInputProps,
} from '../../ui';
import { EmailValidator, PasswordValidator } from '../validators';

type FieldProps = Partial<ValidationInputProps>;

export function EmailField(props: FieldProps) {
  /** While the user types, every address is still invalid. */
  const [typed, setTyped] = useState(false);
  return (
    <ValidationInput
      placeholder={tr('screens.signUp.email')}
      icon={EmailIconFill}
      validator={EmailValidator}
      errorText={typed ? tr('auth/invalid-email') : undefined}
      onBlur={() => setTyped(true)}
      keyboardType="email-address"
      autoComplete="email"
      autoCorrect={false}
      {...props}
    />
  );
}

export const PasswordField = (props: FieldProps) => (
  <ValidationInput
    secureTextEntry
    icon={EyeOffIconFill}
    insecureIcon={EyeOnIconFill}
    validator={PasswordValidator}
    autoCorrect={false}
    returnKeyType="go"
    {...props}
  />
);
