import { useNavigation } from '@react-navigation/native';

import type { PostList } from '../../api/generated/postFragments';
import { leave } from '../../core/navigation/navigate';
import { showPostMenu } from '../../social/posts/postMenu';
import { FeedListItem } from '../post/FeedListItem';
import { type PostActions, usePostActions } from '../post/usePostActions';
import type { CommentsSession } from './CommentsSession';

export function PostAboveComments({ post, session }: { post: PostList; session: CommentsSession }) {
  const navigation = useNavigation();
  const actions: PostActions = {
    ...usePostActions(),
    onPress: undefined,
    onCommentPress: () => session.reply({ username: post.author.username }),
    onMenuPress: () =>
      showPostMenu(navigation, {
        post,
        topic: session.topic,
        async onRequest(choice, succeeded) {
          if (choice === 'delete' && (await succeeded)) leave(navigation);
        },
      }),
  };
  return <FeedListItem post={post} actions={actions} aboveComments />;
}
