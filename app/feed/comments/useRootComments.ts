import { NetworkStatus } from '@apollo/client';

import type { CommentList } from '../../api/generated/postFragments';
import { commentsPageSize, commentsRequest, type CommentTopic } from '../../social/comments/commentTopics';
import { makePagingListProps, useQueryRecord } from '../../ui';
import { loadMore } from '../../ui/lists/pages/loadMore';
import type { PagedQuery } from '../../ui/lists/pages/usePagedQuery';
import { mergeComments } from './Threads';

interface Page {
  comments: CommentList[];
}

const merge = (held: Page, page: Page): Page => ({ comments: mergeComments(held.comments, page.comments) });

/**
 * What the user has just written stands at the end of the list, but on the server behind all pages still to
 * come. Counted, it would make the next page skip a comment.
 */
function nextOffset(roots: readonly CommentList[]): number {
  let offset = roots.length;
  while (roots[offset - 1]?.myPost) offset -= 1;
  return offset;
}

export function useRootComments(topic: CommentTopic): PagedQuery<CommentList> {
  const { query: document, variables } = commentsRequest(topic);
  const query = useQueryRecord(document, { variables, fetchPolicy: 'cache-and-network' });
  const list = makePagingListProps<Page, CommentList, object>({ data: query }, undefined, 'comments', merge);
  return {
    ...list,
    async onLoadMore() {
      if (!query || query.networkStatus < NetworkStatus.ready) return false;
      const countItems = (page: Page) => page.comments.length;
      return loadMore({ query, countItems, merge, held: nextOffset(list.items), pageSize: commentsPageSize });
    },
  };
}
