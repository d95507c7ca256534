import type { ConversationList } from '../../api/generated/chatFragments';

type Members = Pick<ConversationList, 'participants'>;

const othersIn = ({ participants }: Members, userId: string | undefined) =>
  participants.filter(({ id }) => id !== userId);

export const otherUsernames = (conversation: Members, userId: string | undefined): string[] =>
  othersIn(conversation, userId).map(({ username }) => username);

/** Identifies a chat by its other members. So its draft has the same key before the conversation exists. */
export const otherIds = (conversation: Members, userId: string | undefined): string =>
  othersIn(conversation, userId)
    .map(({ id }) => id)
    .join(' ');

/** Returns the other member of a conversation, or the user if the other account was deleted. */
export function interlocutorOf(conversation: Members, userId: string | undefined) {
  const person = othersIn(conversation, userId)[0] ?? conversation.participants[0];
  return { title: person?.name ?? person?.username ?? '', avatarPath: person?.avatarPath };
}
