import { route } from '../core/navigation/feature';

export const accountRoutes = {
  onboarding: route(),
  signIn: route(),
  signUp: route(),
  forgotPassword: route(),
  setUsername: route(),
  editUsername: route(),
  editEmail: route(),
};
