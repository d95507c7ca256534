import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useMemo, useState } from 'react';

import { CONVERSATION_MESSAGES_UPDATE } from '../../api/documents/chat';
import { isBeingSent } from '../../social/posts/placeholders';
import { answerOf } from '../../social/posts/postActions';
import { compareById, mergeUniqueLists } from '../../ui';
import { makeMessagesVariables, MESSAGES_PAGE_SIZE, moveConversationUp } from './chatMutations';
import { convertPosts, withLatest } from './messages';

/** A conversation's messages, newest first. */
export function useMessages(conversationId: string | undefined) {
  const { data, loading, networkStatus, error, fetchMore, refetch, client } = useQuery(
    CONVERSATION_MESSAGES_UPDATE,
    {
      variables: makeMessagesVariables(conversationId ?? ''),
      skip: conversationId === undefined,
      fetchPolicy: 'cache-and-network',
      // A request that is on its way was answered before the message that makes the chat ask again.
      context: { queryDeduplication: false },
    },
  );
  const messages = useMemo(() => convertPosts(data?.messages ?? []), [data]);
  const held = data?.messages.filter((message) => !isBeingSent(message)) ?? [];
  const [firstOfAll, setFirstOfAll] = useState<string>();
  const [loadingEarlier, setLoadingEarlier] = useState(false);
  /** The first page takes the place of all that is shown, also of earlier messages that came before it. */
  const awaitsFirstPage = loading && networkStatus !== NetworkStatus.fetchMore;

  async function loadEarlier() {
    setLoadingEarlier(true);
    const request = fetchMore({
      variables: { offset: held.length },
      updateQuery: (before, { fetchMoreResult }) => ({
        messages: mergeUniqueLists(before.messages, fetchMoreResult.messages, compareById),
      }),
    });
    const page = (await answerOf('Load more', request))?.data?.messages;
    if (page && page.length < MESSAGES_PAGE_SIZE) setFirstOfAll((page.at(-1) ?? held.at(-1))?.id);
    setLoadingEarlier(false);
  }

  async function loadLatest() {
    if (conversationId === undefined) return;
    if (!data) return void (await refetch());
    const { data: page } = await fetchMore({
      variables: { offset: 0 },
      updateQuery: (before, { fetchMoreResult }) => ({
        messages: withLatest(before.messages, fetchMoreResult.messages),
      }),
    });
    // No push makes the list of conversations ask again for the one that is open.
    const newest = page?.messages[0];
    if (newest && newest.id !== held[0]?.id) moveConversationUp(newest, client.cache, conversationId);
  }

  return {
    messages,
    loading: loading && !data,
    error: data ? undefined : error,
    hasEarlier: held.length >= MESSAGES_PAGE_SIZE && held.at(-1)?.id !== firstOfAll,
    loadingEarlier: loadingEarlier || awaitsFirstPage,
    loadEarlier,
    loadLatest,
  };
}

export type Messages = ReturnType<typeof useMessages>;
