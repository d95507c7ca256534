/*
 * Holds the selections for posts at three sizes: a grid tile, a feed entry and a comment. Comments
 * are themselves of type Post, so the feed and comment fragments share fields such as
 * `commentsCount`, `meLikes` and `myPost`. PostAuthor is the common author selection, and the feed
 * entry draws on the squad and user fragments for attached squads and badges.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/postFragments.ts';
import { SquadListFragment } from './squadFragments.ts';
import { AchievementFragment } from './userFragments.ts';

export const PostAuthorFragment: Typed.PostAuthorFragment = gql`
  fragment PostAuthor on User {
    username
    id
    avatarPath
    currentUser
  }
`;

/**
 * Leaves out text, author and likes, so opening a tile as a full entry needs PostList data.
 */
export const PostGridFragment: Typed.PostGridFragment = gql`
  fragment PostGrid on Post {
    id
    achievement
    content {
      id
      contentType
      url
      thumbUrl
      carousel
      width
      height
    }
  }
`;

/**
 * Likes and comments are previews of at most two entries, with the totals in the count fields. An
 * attached squad comes as a complete SquadList, while an attached player has only enough to name
 * and look it up.
 */
export const PostListFragment: Typed.PostListFragment = gql`
  fragment PostList on Post {
    id
    text
    author {
      ...PostAuthor
      activeBadges {
        ...Achievement
      }
    }
    created {
      formatted
    }
    content {
      id
      contentType
      url
      thumbUrl
      carousel
      width
      height
      squad {
        ...SquadList
      }
      player {
        id
        fullname
        season
      }
    }
    achievement
    friendLikes(first: 2, orderBy: [inAppRank_asc]) {
      username
      name
      id
    }
    topUserLikes: likes(first: 2, orderBy: [inAppRank_asc]) {
      username
      name
      id
    }
    lastComments(first: 2, orderBy: [created_desc]) {
      id
      text
      author {
        username
        id
      }
    }
    players {
      id
      season
      shortname
    }
    commentsCount
    likesCount
    meLikes
    myPost
  }
  ${PostAuthorFragment}
  ${AchievementFragment}
  ${SquadListFragment}
`;

/**
 * Replies are nested by hand because GraphQL forbids a fragment that spreads itself. A comment
 * brings its two newest replies, and each of those the ids of its own two newest: at most 2 full
 * replies and 2 × 2 = 4 ids. Deeper levels need another query.
 */
export const CommentListFragment: Typed.CommentListFragment = gql`
  fragment CommentList on Post {
    id
    text
    author {
      ...PostAuthor
    }
    created {
      formatted
    }
    commentsCount
    likesCount
    meLikes
    myPost
    lastComments(first: 2, orderBy: [created_desc]) {
      id
      text
      author {
        ...PostAuthor
      }
      created {
        formatted
      }
      commentsCount
      likesCount
      meLikes
      myPost
      lastComments(first: 2, orderBy: [created_desc]) {
        id
      }
    }
  }
  ${PostAuthorFragment}
`;
