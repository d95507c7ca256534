import { route } from '../core/navigation/feature';
import type { MessageData } from '../social/MessageParams';

export const messagingRoutes = {
  activity: route(),
  conversations: route<MessageData | undefined>(),
  contacts: route<MessageData | undefined>(),
  messages: route<{
    conversation?: { id: string; title?: string };
    contact?: { id: string; username: string; name?: string | null };
  }>(),
};
