/*
 * Renders one activity row for each kind of action, all caused by the same user. Short
 * descriptions are filled up to complete records when the module loads, and the rows send their
 * presses to the log that inApp shows below the story.
 */
import { ScrollView } from 'react-native';

import type { ActivityList } from '../../app/api/generated/activity';
import { ActivityRow } from '../../app/messaging/activity/ActivityRow';
import { useTextLinks } from '../../app/social/posts/useTextLinks';
import { editorBackground } from '../../server/pictures/pictureUrls';
import { inApp, useLog } from '../mock/InApp';
import { kofi, minutesAgo, served } from '../mock/records';

const contentUrl = served(editorBackground(3).thumbUrl);

/**
 * Holds just what differs from the defaults below. The action type is required because it also
 * becomes the id and the list key, so each may occur once.
 */
const happenings: (Partial<ActivityList> & { actionType: string })[] = [
  { actionType: 'follow', meFollowingUser: false },
  { actionType: 'like', text: 'Ready for the weekend #squad', contentUrl },
  {
    actionType: 'comment',
    text: 'Swap the full-backs and you have full chemistry, and coins left over for a better keeper',
    contentUrl,
  },
  { actionType: 'mention', text: '@marta is this the one?' },
  { actionType: 'likeSquad', text: 'Sunday best' },
  { actionType: 'copySquad', text: 'Sunday best' },
];

/**
 * The spread comes last so that a happening overrides the defaults. Ages grow by powers of six,
 * from 6 and 36 minutes up to 46656, about 32 days, which covers short and long time labels.
 */
const entries = happenings.map((happening, index): ActivityList => ({
  __typename: 'Activity',
  id: happening.actionType,
  userId: kofi.id,
  username: kofi.username,
  avatar: kofi.avatarPath,
  time: minutesAgo(6 ** (index + 1)),
  text: '',
  contentUrl: '',
  meFollowingUser: null,
  fantasySquad: false,
  playerId: null,
  playerSeason: null,
  postId: null,
  rootPostId: null,
  squadId: null,
  ...happening,
}));

/**
 * Only the follow entry has meFollowingUser set to false. The others have null, which the strict
 * comparison excludes, so they get no follow-back handler. The press handler logs the action type
 * because the log drops objects.
 */
function Rows() {
  const log = useLog();
  const links = useTextLinks();
  return (
    <ScrollView role="list">
      {entries.map((entry) => (
        <ActivityRow
          key={entry.id}
          entry={entry}
          links={links}
          hadButton={false}
          onPress={({ actionType }) => log('onPress')(actionType)}
          onFollowBack={entry.meFollowingUser === false ? log('onFollowBack') : undefined}
        />
      ))}
    </ScrollView>
  );
}

export const ActivityPage = inApp(Rows);
