import type { ScreensOf } from '../core/navigation/feature';
import type { accountRoutes } from './accountRoutes';
import { EditEmail } from './screens/EditEmail';
import { EditUsername } from './screens/EditUsername';
import { ForgotPasswordContainer } from './screens/ForgotPasswordContainer';
import { OnboardingContainer } from './screens/OnboardingContainer';
import { SetUsernameContainer } from './screens/SetUsernameContainer';
import { SignInContainer } from './screens/SignInContainer';
import { SignUpContainer } from './screens/SignUpContainer';

export const screens: ScreensOf<typeof accountRoutes> = {
  onboarding: OnboardingContainer,
  signIn: SignInContainer,
  signUp: SignUpContainer,
  forgotPassword: ForgotPasswordContainer,
  setUsername: SetUsernameContainer,
  editUsername: EditUsername,
  editEmail: EditEmail,
};
