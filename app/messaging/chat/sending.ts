import { ApiClient } from '../../api/ApiClient';
import type { ConversationList } from '../../api/generated/chatFragments';
import { showOutcome } from '../../core/errors/showOutcome';
import { savePost } from '../../core/media/uploads';
import { rootStore } from '../../core/rootStore';
import type { MessageParams } from '../../social/MessageParams';
import {
  makeSendPlayerMutationOptions,
  makeSendPlayerToUserMutationOptions,
  makeSendPostMutationOptions,
  makeSendPostToUserMutationOptions,
  makeSendSquadMutationOptions,
  makeSendSquadToUserMutationOptions,
} from './chatMutations';
import { otherUsernames } from './participants';

type Share = Exclude<MessageParams, { type: undefined }>;

const failureContexts = {
  repost: 'Unable to send post',
  squad: 'Unable to send squad',
  player: 'Unable to send player',
};

/** Uploads the picture and shares the item. The screen has closed, so a flash message shows the outcome. */
async function deliver(share: Share, send: (pictureUrl: string) => Promise<object>): Promise<void> {
  const upload = async () => (share.type === 'repost' ? '' : savePost({ path: share.data.contentUrl }));
  await showOutcome(failureContexts[share.type], upload().then(send));
}

export function shareToConversation(share: Share, conversation: ConversationList): Promise<void> {
  const { mutate } = ApiClient.getInstance();
  const { type, data } = share;
  const { id } = conversation;
  const others = otherUsernames(conversation, rootStore.auth.uid);
  const author = rootStore.auth.username ?? '';
  return deliver(share, (url) => {
    if (type === 'repost') return mutate(makeSendPostMutationOptions(id, data.post, others, author));
    if (type === 'squad') return mutate(makeSendSquadMutationOptions(id, data.squad, url, others, author));
    return mutate(makeSendPlayerMutationOptions(id, data.playerId, data.season, url, others, author));
  });
}

export function shareToUser(share: Share, { id, username }: { id: string; username: string }): Promise<void> {
  const { mutate } = ApiClient.getInstance();
  const { type, data } = share;
  return deliver(share, (url) => {
    if (type === 'repost') return mutate(makeSendPostToUserMutationOptions(id, data.post, [username]));
    if (type === 'squad') return mutate(makeSendSquadToUserMutationOptions(id, data.squad, url, [username]));
    return mutate(makeSendPlayerToUserMutationOptions(id, data.playerId, data.season, url, [username]));
  });
}
