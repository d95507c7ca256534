// Made by `npm run generate` from documents/feed.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { PostGrid, PostList } from './postFragments.ts';

export type ImpressionData = { id: string; spentTime: number };

export type ADD_IMPRESSIONS_Variables = { data?: Array<ImpressionData | null> | ImpressionData | null };
export type ADD_IMPRESSIONS_Data = { addImpressionsV2: boolean };

export type FEED_BY_TAG_QUERY_Variables = { tag: string; first?: number | null; offset?: number | null };
export type FEED_BY_TAG_QUERY_Data = { posts: Array<PostList> };

export type PLAYER_BEST_POSTS_Variables = {
  playerId: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_BEST_POSTS_Data = { posts: Array<PostList> };

export type PLAYER_BEST_POSTS_GRID_Variables = {
  playerId: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_BEST_POSTS_GRID_Data = { posts: Array<PostGrid> };

export type PLAYER_RECENT_POSTS_Variables = {
  playerId: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_RECENT_POSTS_Data = { posts: Array<PostList> };

export type PLAYER_RECENT_POSTS_GRID_Variables = {
  playerId: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_RECENT_POSTS_GRID_Data = { posts: Array<PostGrid> };

export type POST_DETAILS_Variables = { postId: string };
export type POST_DETAILS_Data = { post: Array<PostList> };

export type RECOMMENDED_POSTS_V1_Variables = { first?: number | null; offset?: number | null };
export type RECOMMENDED_POSTS_V1_Data = { posts: Array<PostList> };

export type RECOMMENDED_POSTS_V2_Variables = { first?: number | null; offset?: number | null };
export type RECOMMENDED_POSTS_V2_Data = { posts: Array<PostList> };

export type USER_FEED_QUERY_Variables = { first?: number | null; offset?: number | null };
export type USER_FEED_QUERY_Data = { posts: Array<PostList> };

export type USER_LIKES_AND_COMMENTS_Variables = {
  userId: string;
  first?: number | null;
  offset?: number | null;
};
export type USER_LIKES_AND_COMMENTS_Data = { posts: Array<PostList> };

export type USER_LIKES_AND_COMMENTS_GRID_Variables = {
  userId: string;
  first?: number | null;
  offset?: number | null;
};
export type USER_LIKES_AND_COMMENTS_GRID_Data = { posts: Array<PostGrid> };

export type USER_POSTS_Variables = { userId: string; first?: number | null; offset?: number | null };
export type USER_POSTS_Data = { posts: Array<PostList> };

export type USER_POSTS_GRID_Variables = { userId: string; first?: number | null; offset?: number | null };
export type USER_POSTS_GRID_Data = { posts: Array<PostGrid> };

export type ADD_IMPRESSIONS = TypedDocumentNode<ADD_IMPRESSIONS_Data, ADD_IMPRESSIONS_Variables>;
export type FEED_BY_TAG_QUERY = TypedDocumentNode<FEED_BY_TAG_QUERY_Data, FEED_BY_TAG_QUERY_Variables>;
export type PLAYER_BEST_POSTS = TypedDocumentNode<PLAYER_BEST_POSTS_Data, PLAYER_BEST_POSTS_Variables>;
export type PLAYER_BEST_POSTS_GRID = TypedDocumentNode<
  PLAYER_BEST_POSTS_GRID_Data,
  PLAYER_BEST_POSTS_GRID_Variables
>;
export type PLAYER_RECENT_POSTS = TypedDocumentNode<PLAYER_RECENT_POSTS_Data, PLAYER_RECENT_POSTS_Variables>;
export type PLAYER_RECENT_POSTS_GRID = TypedDocumentNode<
  PLAYER_RECENT_POSTS_GRID_Data,
  PLAYER_RECENT_POSTS_GRID_Variables
>;
export type POST_DETAILS = TypedDocumentNode<POST_DETAILS_Data, POST_DETAILS_Variables>;
export type RECOMMENDED_POSTS_V1 = TypedDocumentNode<
  RECOMMENDED_POSTS_V1_Data,
  RECOMMENDED_POSTS_V1_Variables
>;
export type RECOMMENDED_POSTS_V2 = TypedDocumentNode<
  RECOMMENDED_POSTS_V2_Data,
  RECOMMENDED_POSTS_V2_Variables
>;
export type USER_FEED_QUERY = TypedDocumentNode<USER_FEED_QUERY_Data, USER_FEED_QUERY_Variables>;
export type USER_LIKES_AND_COMMENTS = TypedDocumentNode<
  USER_LIKES_AND_COMMENTS_Data,
  USER_LIKES_AND_COMMENTS_Variables
>;
export type USER_LIKES_AND_COMMENTS_GRID = TypedDocumentNode<
  USER_LIKES_AND_COMMENTS_GRID_Data,
  USER_LIKES_AND_COMMENTS_GRID_Variables
>;
export type USER_POSTS = TypedDocumentNode<USER_POSTS_Data, USER_POSTS_Variables>;
export type USER_POSTS_GRID = TypedDocumentNode<USER_POSTS_GRID_Data, USER_POSTS_GRID_Variables>;
