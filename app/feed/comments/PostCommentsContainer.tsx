import { useQuery } from '@apollo/client/react';
import { useState } from 'react';

import { POST_DETAILS } from '../../api/documents/feed';
import type { ScreenProps } from '../../core/navigation/feature';
import { CommentsHeaderType } from '../../core/navigation/navigate';
import { tr } from '../../i18n/tr';
import { Empty, LoaderPlaceholder, LoadFailure } from '../../ui';
import { useCommentImpression } from '../useImpressions';
import { Comments } from './Comments';
import { CommentsList } from './CommentsList';
import { CommentsSession } from './CommentsSession';
import { PostAboveComments } from './PostAboveComments';

export function PostCommentsContainer(props: ScreenProps<'comments'>) {
  // An open screen can receive another post. The key makes it start again.
  return <PostComments key={props.route.params.postId} {...props} />;
}

function PostComments({ route, navigation }: ScreenProps<'comments'>) {
  const { postId, header } = route.params;
  const [session] = useState(() => new CommentsSession({ kind: 'post', id: postId }, navigation));
  // Fetched even if cached: only the server knows whether the post was deleted.
  const { data, error, refetch } = useQuery(POST_DETAILS, {
    variables: { postId },
    fetchPolicy: 'cache-and-network',
  });
  const post = data?.post[0];
  useCommentImpression(postId);

  if (data && !post) {
    return (
      <Empty title={tr('notFound.post.title')} subtitle={tr('notFound.post.subtitle')} icon="slash-outline" />
    );
  }

  function content() {
    if (header !== CommentsHeaderType.Large) return <CommentsList session={session} />;
    if (post)
      return <CommentsList session={session} header={<PostAboveComments post={post} session={session} />} />;
    if (!error) return <LoaderPlaceholder />;
    return <LoadFailure message={tr('errors.tryAgain')} onRetry={refetch} />;
  }
  return <Comments session={session}>{content()}</Comments>;
}
