import { useState } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import type { Navigation } from '../../core/navigation/navigate';
import type { CommentTopic } from '../../social/comments/commentTopics';
import { Comments } from './Comments';
import { CommentsList } from './CommentsList';
import { CommentsSession } from './CommentsSession';

// An open screen can receive other parameters. The keys make it start again.

export function PlayerCommentsContainer({ route, navigation }: ScreenProps<'playerComments'>) {
  const { id, season } = route.params.player;
  return (
    <TopicComments key={`${season} ${id}`} topic={{ kind: 'player', id, season }} navigation={navigation} />
  );
}

export function SquadCommentsContainer({ route, navigation }: ScreenProps<'squadComments'>) {
  const id = route.params.squadId;
  return <TopicComments key={id} topic={{ kind: 'squad', id }} navigation={navigation} />;
}

function TopicComments({ topic, navigation }: { topic: CommentTopic; navigation: Navigation }) {
  const [session] = useState(() => new CommentsSession(topic, navigation));
  return (
    <Comments session={session}>
      <CommentsList session={session} />
    </Comments>
  );
}
