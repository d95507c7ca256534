import { route } from '../core/navigation/feature';
import type { MessageData } from '../social/MessageParams';

export const messagingRoutes = {
  activity: route(),
  conversations: route<MessageData | undefined>(),
  contacts: route<MessageData | undefined>(),
  messages: route<{
    /** `others` identifies the other members, if the caller knows them. */
    conversation?: { id: string; title?: string; others?: string };
    contact?: { id: string; username: string; name?: string | null };
  }>(),
};
