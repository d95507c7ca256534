import { gql } from '../gql.ts';
import type * as Typed from '../generated/activity.ts';

export const ActivityFragment: Typed.ActivityFragment = gql`
  fragment ActivityList on Activity {
    id
    actionType
    playerId
    playerSeason
    rootPostId
    time {
      formatted
    }
    username
    avatar
    text
    postId
    squadId
    contentUrl
    meFollowingUser
    userId
    fantasySquad
  }
`;

export const USER_ACTIVITY_QUERY: Typed.USER_ACTIVITY_QUERY = gql`
  query USER_ACTIVITY_QUERY_V2($first: Int, $offset: Int, $created: String) {
    activity: activityV2(first: $first, skip: $offset, created: $created) {
      ...ActivityList
    }
  }
  ${ActivityFragment}
`;

export const UNREAD_ACTIVITY_COUNT: Typed.UNREAD_ACTIVITY_COUNT = gql`
  query UNREAD_ACTIVITY_COUNT_V2 {
    unreadCount: unreadActivityCountV2
  }
`;

export const READ_ACTIVITY: Typed.READ_ACTIVITY = gql`
  mutation READ_ACTIVITY {
    readActivity {
      id
    }
  }
`;
