import { observer } from 'mobx-react-lite';
import { type ReactElement, useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

import { tr } from '../../i18n/tr';
import { isBeingSent } from '../../social/posts/placeholders';
import { useTextLinks } from '../../social/posts/useTextLinks';
import { type EmptyStateParams, PagingListComponent, type PagingListHandle } from '../../ui';
import { CommentsListItem } from './CommentsListItem';
import type { CommentsSession } from './CommentsSession';
import type { CommentRow } from './Threads';
import { useRootComments } from './useRootComments';

const empty: EmptyStateParams = {
  title: tr('screens.comments.empty.title'),
  subtitle: tr('screens.comments.empty.subtitle'),
  sign: 'message-circle-outline',
};

const keyOf = (row: CommentRow) => row.comment.id;

interface Props {
  session: CommentsSession;
  header?: ReactElement;
}

/** The root comments of a topic, each followed by its replies. */
export const CommentsList = observer(function CommentsList({ session, header }: Props) {
  const { threads } = session;
  const roots = useRootComments(session.topic);
  const links = useTextLinks();
  const list = useRef<PagingListHandle>(null);
  const answered = !roots.pending && !roots.error;
  useLayoutEffect(() => threads.seed(roots.items, answered), [threads, roots.items, answered]);

  const rows = threads.rowsOf(roots.items);
  // A new comment joins the end of the list, which may be far below the screen.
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
