import { observer } from 'mobx-react-lite';
import { type ReactElement, useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

import type { CommentList } from '../../api/generated/postFragments';
import { tr } from '../../i18n/tr';
import { commentsRequest } from '../../social/comments/commentTopics';
import { isBeingSent } from '../../social/posts/placeholders';
import { useTextLinks } from '../../social/posts/useTextLinks';
import { type EmptyStateParams, PagingListComponent, type PagingListHandle, usePagedQuery } from '../../ui';
import { CommentsListItem } from './CommentsListItem';
import type { CommentsSession } from './CommentsSession';
import { type CommentRow, mergeComments } from './Threads';

const empty: EmptyStateParams = {
  title: tr('screens.comments.empty.title'),
  subtitle: tr('screens.comments.empty.subtitle'),
  icon: 'message-circle-outline',
};

const keyOf = (row: CommentRow) => row.comment.id;

/**
 * Returns the offset of the next page. The user's new comments are at the end of this list, but on the server
 * they come after all pages that aren't loaded yet. If they counted, the next page would skip a comment.
 */
function nextOffset(roots: readonly CommentList[]): number {
  let offset = roots.length;
  while (roots[offset - 1]?.myPost) offset -= 1;
  return offset;
}

interface Props {
  session: CommentsSession;
  header?: ReactElement;
}

/** The root comments of a topic, each followed by its replies. */
export const CommentsList = observer(function CommentsList({ session, header }: Props) {
  const { threads } = session;
  const { query, variables } = commentsRequest(session.topic);
  const roots = usePagedQuery(query, { variables, path: 'comments', merge: mergeComments, nextOffset });
  const links = useTextLinks();
  const list = useRef<PagingListHandle>(null);
  const isLoaded = !roots.pending && !roots.error;
  useLayoutEffect(() => threads.seed(roots.items, isLoaded), [threads, roots.items, isLoaded]);

  const rows = threads.rowsOf(roots.items);
  // A new comment is added at the end of the list, which may be far below the screen.
  const unsentId = roots.items.filter(isBeingSent).at(-1)?.id;
  useEffect(() => {
    if (unsentId) list.current?.scrollToEnd();
  }, [unsentId]);

  const showReply = useEffectEvent((id: string) =>
    list.current?.showRow(rows.findIndex(({ comment }) => comment.id === id)),
  );
  useEffect(() => {
    if (threads.writtenId) showReply(threads.writtenId);
  }, [threads.writtenId]);

  const renderItem = useCallback(
    (row: CommentRow) => <CommentsListItem {...row} session={session} links={links} />,
    [session, links],
  );
  return (
    <PagingListComponent
      {...roots}
      ref={list}
      items={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ListHeaderComponent={header}
      empty={empty}
    />
  );
});
