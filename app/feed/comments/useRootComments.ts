import type { CommentList } from '../../api/generated/postFragments';
import { commentsRequest, type CommentTopic } from '../../social/comments/commentTopics';
import { type PagedQuery, usePagedQuery } from '../../ui';
import { mergeComments } from './Threads';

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
  const { query, variables } = commentsRequest(topic);
  return usePagedQuery(query, { variables, path: 'comments', merge: mergeComments, nextOffset });
}
