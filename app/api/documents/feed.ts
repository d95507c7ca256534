import { gql } from '../gql.ts';
import type * as Typed from '../generated/feed.ts';
import { PostGridFragment, PostListFragment } from './postFragments.ts';

/** The page size of a grid with a user's or a player's posts. */
export const userPostsBatchSize = 18;

export const USER_FEED_QUERY: Typed.USER_FEED_QUERY = gql`
  query USER_FEED_QUERY($first: Int, $offset: Int) {
    posts: userFeed(first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const RECOMMENDED_POSTS_V1: Typed.RECOMMENDED_POSTS_V1 = gql`
  query RECOMMENDED_POSTS_V2($first: Int, $offset: Int) {
    posts: userRecommendsV2(first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const RECOMMENDED_POSTS_V2: Typed.RECOMMENDED_POSTS_V2 = gql`
  query RECOMMENDED_POSTS_V3($first: Int, $offset: Int) {
    posts: userRecommendsV3(first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const FEED_BY_TAG_QUERY: Typed.FEED_BY_TAG_QUERY = gql`
  query FEED_BY_TAG_QUERY($tag: String!, $first: Int, $offset: Int) {
    posts: feedByTag(tag: $tag, first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const POST_DETAILS: Typed.POST_DETAILS = gql`
  query POST_DETAILS($postId: ID!) {
    post: Post(id: $postId) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const USER_POSTS: Typed.USER_POSTS = gql`
  query USER_POSTS($userId: ID!, $first: Int, $offset: Int) {
    posts: userPosts(userId: $userId, first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const USER_POSTS_GRID: Typed.USER_POSTS_GRID = gql`
  query USER_POSTS_GRID($userId: ID!, $first: Int, $offset: Int) {
    posts: userPosts(userId: $userId, first: $first, skip: $offset) {
      ...PostGrid
    }
  }
  ${PostGridFragment}
`;

export const USER_LIKES_AND_COMMENTS: Typed.USER_LIKES_AND_COMMENTS = gql`
  query USER_LIKES_AND_COMMENTS($userId: ID!, $first: Int, $offset: Int) {
    posts: likesAndComments(userId: $userId, first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const USER_LIKES_AND_COMMENTS_GRID: Typed.USER_LIKES_AND_COMMENTS_GRID = gql`
  query USER_LIKES_AND_COMMENTS_GRID($userId: ID!, $first: Int, $offset: Int) {
    posts: likesAndComments(userId: $userId, first: $first, skip: $offset) {
      ...PostGrid
    }
  }
  ${PostGridFragment}
`;

export const PLAYER_BEST_POSTS: Typed.PLAYER_BEST_POSTS = gql`
  query PLAYER_BEST_POSTS($playerId: ID!, $season: String!, $first: Int, $offset: Int) {
    posts: playerBestFeed(playerId: $playerId, season: $season, first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const PLAYER_BEST_POSTS_GRID: Typed.PLAYER_BEST_POSTS_GRID = gql`
  query PLAYER_BEST_POSTS_GRID($playerId: ID!, $season: String!, $first: Int, $offset: Int) {
    posts: playerBestFeed(playerId: $playerId, season: $season, first: $first, skip: $offset) {
      ...PostGrid
    }
  }
  ${PostGridFragment}
`;

export const PLAYER_RECENT_POSTS: Typed.PLAYER_RECENT_POSTS = gql`
  query PLAYER_RECENT_POSTS($playerId: ID!, $season: String!, $first: Int, $offset: Int) {
    posts: playerRecentFeed(playerId: $playerId, season: $season, first: $first, skip: $offset) {
      ...PostList
    }
  }
  ${PostListFragment}
`;

export const PLAYER_RECENT_POSTS_GRID: Typed.PLAYER_RECENT_POSTS_GRID = gql`
  query PLAYER_RECENT_POSTS_GRID($playerId: ID!, $season: String!, $first: Int, $offset: Int) {
    posts: playerRecentFeed(playerId: $playerId, season: $season, first: $first, skip: $offset) {
      ...PostGrid
    }
  }
  ${PostGridFragment}
`;

export const ADD_IMPRESSIONS: Typed.ADD_IMPRESSIONS = gql`
  mutation ADD_IMPRESSIONS_V2($data: [ImpressionData]) {
    addImpressionsV2(data: $data)
  }
`;
