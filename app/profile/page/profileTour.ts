import { CurrentUserCopilot, ProfileCopilotScreen } from '../../tours/tours';

export const profileTour = (me: boolean) => (me ? CurrentUserCopilot : ProfileCopilotScreen).getInstance();
