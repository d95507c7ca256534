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

export const EmailField = (props: FieldProps) => (
  <ValidationInput
    placeholder={tr('screens.signUp.email')}
    icon={EmailIconFill}
    validator={EmailValidator}
    keyboardType="email-address"
    autoComplete="email"
    autoCorrect={false}
    {...props}
  />
);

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
