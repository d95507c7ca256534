import { actionWithPermissionCheck } from '../../accounts/permissions';
import { push, type RouteParams } from '../../core/navigation/navigate';
import { ChatNavigatorNodes } from '../../core/navigation/routes';

export function chatTitle({ conversation, contact }: RouteParams['messages'] = {}): string {
  if (conversation) return conversation.title ?? '';
  return contact ? (contact.name ?? contact.username) : 'N/A';
}

/** Returns the handler of the new-chat button. What the user is sharing is passed on to the contacts. */
export function onCreate({
  navigation,
  route,
}: {
  navigation: Parameters<typeof push>[0];
  route: { params?: RouteParams['conversations'] };
}) {
  return () =>
    actionWithPermissionCheck('message', () => push(navigation, ChatNavigatorNodes.Contacts, route.params));
}
