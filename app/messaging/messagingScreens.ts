import type { ScreensOf } from '../core/navigation/feature';
import { Placeholder } from '../ui/placeholders/Placeholder';
import type { messagingRoutes } from './messagingRoutes';

export const screens: ScreensOf<typeof messagingRoutes> = {
  activity: Placeholder,
  conversations: Placeholder,
  contacts: Placeholder,
  messages: Placeholder,
};
