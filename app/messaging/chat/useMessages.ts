/*
 * Loads one conversation through a single Apollo query and merges further pages into that query's
 * cached result. Earlier pages are requested at the offset of what is already loaded, while the
 * latest page is requested at offset 0. Messages still being sent are shown but don't count
 * towards offsets or the check for earlier pages.
 */
import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useMemo, useState } from 'react';

import { CONVERSATION_MESSAGES_UPDATE } from '../../api/documents/chat';
import { resultOrShowError } from '../../core/errors/showOutcome';
import { isBeingSent } from '../../social/posts/placeholders';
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
      // A pending request may have been answered before the message that causes the refetch.
      context: { queryDeduplication: false },
    },
  );
  const messages = useMemo(() => convertPosts(data?.messages ?? []), [data]);
  // With 20 messages from the server and 1 being sent, the next offset must be 20. Counting the
  // placeholder would skip a message.
  const loaded = data?.messages.filter((message) => !isBeingSent(message)) ?? [];
  // The id of the oldest message, set once a short page shows that nothing is earlier. A list that
  // ends in another message no longer matches it.
  const [oldestId, setOldestId] = useState<string>();
  const [loadingEarlier, setLoadingEarlier] = useState(false);
  /** The first page will replace all messages on screen, also earlier ones that were loaded before it. */
  const awaitsFirstPage = loading && networkStatus !== NetworkStatus.fetchMore;

  async function loadEarlier() {
    setLoadingEarlier(true);
    const request = fetchMore({
      variables: { offset: loaded.length },
      updateQuery: (before, { fetchMoreResult }) => ({
        messages: mergeUniqueLists(before.messages, fetchMoreResult.messages, compareById),
      }),
    });
    const page = (await resultOrShowError('Load more', request))?.data?.messages;
    // A total that is an exact multiple of the page size ends with an empty page, so the oldest
    // message loaded before marks the end. Without a page nothing is marked, and the user can try
    // again.
    if (page && page.length < MESSAGES_PAGE_SIZE) setOldestId((page.at(-1) ?? loaded.at(-1))?.id);
    setLoadingEarlier(false);
  }

  async function loadLatest() {
    if (conversationId === undefined) return;
    // Without data there is no list to merge a page into, so the query itself runs again.
    if (!data) return void (await refetch());
    const { data: page } = await fetchMore({
      variables: { offset: 0 },
      updateQuery: (before, { fetchMoreResult }) => ({
        messages: withLatest(before.messages, fetchMoreResult.messages),
      }),
    });
    // Pushes for the open chat don't refetch the list of conversations.
    const newest = page?.messages[0];
    // `loaded` still holds the list from before this request, so an unchanged newest id means that
    // nothing arrived and the conversation keeps its place.
    if (newest && newest.id !== loaded[0]?.id) moveConversationUp(newest, client.cache, conversationId);
  }

  return {
    messages,
    loading: loading && !data,
    error: data ? undefined : error,
    hasEarlier: loaded.length >= MESSAGES_PAGE_SIZE && loaded.at(-1)?.id !== oldestId,
    loadingEarlier: loadingEarlier || awaitsFirstPage,
    loadEarlier,
    loadLatest,
  };
}

export type Messages = ReturnType<typeof useMessages>;
