/*
 * Pairs each messaging route with the component that shows it, typed by the route table so that
 * the two stay in step.
 */
import type { ScreensOf } from '../core/navigation/feature';
import { ActivityContainer } from './activity/ActivityContainer';
import { ChatContainer } from './chat/ChatContainer';
import { ContactsContainer } from './chat/ContactsContainer';
import { UserConversations } from './chat/UserConversations';
import type { messagingRoutes } from './messagingRoutes';

export const screens: ScreensOf<typeof messagingRoutes> = {
  activity: ActivityContainer,
  conversations: UserConversations,
  contacts: ContactsContainer,
  messages: ChatContainer,
};
