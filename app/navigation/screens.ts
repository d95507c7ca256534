import type { ComponentType } from 'react';

import { EditEmail } from '../accounts/screens/EditEmail';
import { EditUsername } from '../accounts/screens/EditUsername';
import { ForgotPasswordContainer } from '../accounts/screens/ForgotPasswordContainer';
import { OnboardingContainer } from '../accounts/screens/OnboardingContainer';
import { SetUsernameContainer } from '../accounts/screens/SetUsernameContainer';
import { SignInContainer } from '../accounts/screens/SignInContainer';
import { SignUpContainer } from '../accounts/screens/SignUpContainer';
import type { RouteName } from '../core/navigation/routes';
import { CurrentUserProfile } from '../profile/CurrentUserProfile';

/** The screen that each route shows. A route that is missing here shows the placeholder. */
export const screens: Partial<Record<RouteName, ComponentType<never>>> = {
  onboarding: OnboardingContainer,
  signIn: SignInContainer,
  signUp: SignUpContainer,
  forgotPassword: ForgotPasswordContainer,
  setUsername: SetUsernameContainer,
  editUsername: EditUsername,
  editEmail: EditEmail,
  currentUserProfile: CurrentUserProfile,
};
