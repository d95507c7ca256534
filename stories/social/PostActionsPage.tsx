/*
 * Tries out what stands under a post, from the full social bar to its short forms for cards and
 * squads. Two pieces of state drive it. The like is shared by both social bars through `item`, and
 * the last tap is shown by the one `Outcome` in the first story, whichever story it came from.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { AddComment } from '../../app/social/comments/AddComment';
import { FeedActivityBar } from '../../app/social/posts/FeedActivityBar';
import { Like, type LikeHandle } from '../../app/social/posts/Like';
import { PostLine } from '../../app/social/posts/PostLine';
import { featuresString } from '../../app/social/posts/postLines';
import { RepostSquadButton } from '../../app/social/posts/RepostSquadButton';
import { SocialBar } from '../../app/social/posts/SocialBar';
import { Outcome, Story } from '../Story';

const player = {
  friendLikes: [{ username: 'mara_cards' }],
  topUserLikes: [{ username: 'mara_cards' }, { username: 'KofiBuilds' }],
  commentsCount: 12,
  postsCount: 0,
  comments: [
    { author: { username: 'noor_scouts' }, text: '@tiki_tomas worth every coin #totw' },
    { author: { username: 'tiki_tomas' }, text: 'Numbers at https://kovira.example/stats' },
  ],
};

/**
 * Each name has a space in it, and one also an apostrophe and a full stop, so a line cut at spaces
 * would break them apart.
 */
const tagged = [
  { id: '7', season: '25', shortname: 'van Ørsted' },
  { id: '9', season: '24', shortname: "O'Dell Jr." },
];

export function PostActionsPage() {
  const [tapped, setTapped] = useState<unknown>();
  const [meLikes, setMeLikes] = useState(false);
  const heart = useRef<LikeHandle>(null);
  // Built on each render, so the count follows the like: 47 without it and 47 + 1 = 48 with it.
  const item = { ...player, meLikes, likesCount: 47 + Number(meLikes) };
  function onLikePress() {
    setMeLikes(!meLikes);
    // The heart belongs to the first story, but a press on the second bar reaches it too. It's
    // also animated when a like is taken back, and `?.` covers the time when it isn't mounted.
    heart.current?.animate();
  }
  return (
    <>
      <Story title="Social bar">
        <View>
          <SocialBar
            item={item}
            shareEnabled
            sendEnabled
            downloadEnabled
            onLikePress={onLikePress}
            onLikedListPress={() => setTapped('likers')}
            onCommentPress={() => setTapped('comments')}
            onUsernamePress={setTapped}
            onHashtagPress={setTapped}
          />
          <PostLine onPlayerPress={(...ids) => setTapped(ids)}>{featuresString(tagged)}</PostLine>
          <AddComment onPress={(smile, y) => setTapped({ smile, y })} />
          <Like ref={heart} style={{ position: 'absolute', alignSelf: 'center', width: 150, height: 150 }} />
        </View>
        <Outcome value={tapped} />
      </Story>
      <Story title="Under a card, a comment and a squad">
        <SocialBar item={item} playerTiny shortVersion onLikePress={onLikePress} />
        <FeedActivityBar tiny time="5m" likes likesCount={3} />
        <FeedActivityBar squad shareEnabled sendEnabled onViewPress={() => setTapped('copy')} />
      </Story>
      <Story title="Copies of a squad" row>
        <RepostSquadButton optionalImage time="2d" squadCount={0} />
        <RepostSquadButton optionalImage time="3w" squadCount={3} />
      </Story>
    </>
  );
}
