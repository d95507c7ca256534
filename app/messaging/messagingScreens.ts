import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import { ActivityContainer } from './activity/ActivityContainer';
import type { messagingRoutes } from './messagingRoutes';

export const screens: ScreensOf<typeof messagingRoutes> = {
  activity: ActivityContainer,
  conversations: Placeholder,
  contacts: Placeholder,
  messages: Placeholder,
};
