import type { ConversationList } from '../../api/generated/chatFragments';

type Members = Pick<ConversationList, 'participants'>;

const othersIn = ({ participants }: Members, userId: string | undefined) =>
  participants.filter(({ id }) => id !== userId);

export const otherUsernames = (conversation: Members, userId: string | undefined): string[] =>
  othersIn(conversation, userId).map(({ username }) => username);

/** The same however the chat was opened, also before there is one. */
export const otherIds = (conversation: Members, userId: string | undefined): string =>
  othersIn(conversation, userId)
    .map(({ id }) => id)
    .join(' ');

/** Whom the user talks to: himself, once the other has deleted his account. */
export function interlocutorOf(conversation: Members, userId: string | undefined) {
  const person = othersIn(conversation, userId)[0] ?? conversation.participants[0];
  return { title: person?.name ?? person?.username ?? '', avatarPath: person?.avatarPath };
}
