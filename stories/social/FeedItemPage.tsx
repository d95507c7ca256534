/*
 * Shows one post with three contents: a squad picture, an upright video and a wide one. `post` is
 * everything but the content, `image` is a complete content and `video` makes a changed copy of
 * it. `Post` joins the two and hands them to `FeedListItem`. Its handlers only log, so pressing
 * like doesn't change the post's data.
 */
import { ScrollView } from 'react-native';

import type { PostList } from '../../app/api/generated/postFragments';
import type { SquadList } from '../../app/api/generated/squadFragments';
import { FeedListItem } from '../../app/feed/post/FeedListItem';
import type { PostActions } from '../../app/feed/post/usePostActions';
import { adPicture, pictureSizes, postVideo } from '../../server/pictures/pictureUrls';
import { InApp, useLog } from '../mock/InApp';
import { marta, minutesAgo, served } from '../mock/records';
import { Variants } from '../Variants';

type Content = NonNullable<PostList['content']>;

/**
 * Spread first in the squad and the post, so a field written after it there wins.
 */
const reactions = { likesCount: 1, meLikes: false, commentsCount: 0, friendLikes: [], topUserLikes: [] };

const squad: SquadList = {
  ...reactions,
  __typename: 'Squad',
  id: 'squad',
  name: 'Sunday best',
  formation: '433',
  rating: 86,
  chemistry: 31,
  newChemistry: true,
  psPrice: 412_000,
  pcPrice: 0,
  xboxPrice: 0,
  managerNation: '',
  managerLeague: '',
  mySquad: true,
  copiesCount: 0,
  comments: [],
  author: marta,
  updated: minutesAgo(95),
};

const picture = served(adPicture('fantasy', 'wide'));

const image: Content = {
  ...pictureSizes.wideAd,
  __typename: 'Content',
  id: 'content',
  contentType: 'squad',
  url: picture,
  thumbUrl: picture,
  carousel: [],
  squad,
  player: null,
};

/**
 * Copies `image` and then overrides what differs, so the order matters: the size has to come after
 * the spread, and the squad is cleared. Both videos use the same file and only the stated size
 * differs: 540 by 960 is 9:16, and 960 by 540 is 16:9.
 */
const video = (width: number, height: number): Content => ({
  ...image,
  contentType: 'video',
  url: served(postVideo.url),
  thumbUrl: served(postVideo.thumbUrl),
  width,
  height,
  squad: null,
});

const post: Omit<PostList, 'content'> = {
  ...reactions,
  __typename: 'Post',
  id: 'post',
  text: 'Ready for the weekend #squad',
  author: marta,
  created: minutesAgo(95),
  // Users can only download their own posts.
  myPost: true,
  achievement: null,
  lastComments: [],
  players: [],
};

/**
 * Gets its log through a hook, so it's a component mounted beneath `InApp` and not a plain
 * function like `postOf`.
 */
function Post({ content }: { content: Content }) {
  const log = useLog();
  const actions: PostActions = {
    links: { onUsernamePress: log('onUsernamePress'), onHashtagPress: log('onHashtagPress') },
    onPress: log('onPress'),
    onHeaderPress: log('onHeaderPress'),
    onMenuPress: log('onMenuPress'),
    onLikePress: log('onLikePress'),
    onCommentPress: log('onCommentPress'),
    onSharePress: log('onSharePress'),
    onSendPress: log('onSendPress'),
    onDownloadPress: log('onDownloadPress'),
    onLikesListPress: log('onLikesListPress'),
    onPlayersPress: log('onPlayersPress'),
    onPlayerPress: log('onPlayerPress'),
    onAddCommentPress: log('onAddCommentPress'),
  };
  return (
    <ScrollView>
      <FeedListItem post={{ ...post, content }} actions={actions} />
    </ScrollView>
  );
}

const postOf = (content: Content) => (
  <InApp>
    <Post content={content} />
  </InApp>
);

const variants = {
  image: postOf(image),
  'video portrait': postOf(video(540, 960)),
  'video landscape': postOf(video(960, 540)),
};

export const FeedItemPage = () => <Variants of={variants} />;
