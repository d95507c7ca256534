// Made by `npm run generate` from documents/postFragments.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { SquadList } from './squadFragments.ts';
import type { Achievement } from './userFragments.ts';

export type CommentList = {
  __typename: 'Post';
  id: string;
  text: string;
  commentsCount: number;
  likesCount: number;
  meLikes: boolean;
  myPost: boolean;
  author: PostAuthor;
  created: { __typename: '_Neo4jDateTime'; formatted: string };
  lastComments: Array<{
    __typename: 'Post';
    id: string;
    text: string;
    commentsCount: number;
    likesCount: number;
    meLikes: boolean;
    myPost: boolean;
    author: PostAuthor;
    created: { __typename: '_Neo4jDateTime'; formatted: string };
    lastComments: Array<{ __typename: 'Post'; id: string }>;
  }>;
};

export type PostAuthor = {
  __typename: 'User';
  username: string;
  id: string;
  avatarPath: string;
  currentUser: boolean;
};

export type PostGrid = {
  __typename: 'Post';
  id: string;
  achievement: string | null;
  content: {
    __typename: 'Content';
    id: string;
    contentType: string;
    url: string;
    thumbUrl: string;
    carousel: Array<string>;
    width: number | null;
    height: number | null;
  } | null;
};

export type PostList = {
  __typename: 'Post';
  id: string;
  text: string;
  achievement: string | null;
  commentsCount: number;
  likesCount: number;
  meLikes: boolean;
  myPost: boolean;
  author: { __typename: 'User'; activeBadges: Array<Achievement> } & PostAuthor;
  created: { __typename: '_Neo4jDateTime'; formatted: string };
  content: {
    __typename: 'Content';
    id: string;
    contentType: string;
    url: string;
    thumbUrl: string;
    carousel: Array<string>;
    width: number | null;
    height: number | null;
    squad: SquadList | null;
    player: { __typename: 'Player'; id: string; fullname: string; season: string } | null;
  } | null;
  friendLikes: Array<{ __typename: 'User'; username: string; name: string | null; id: string }>;
  topUserLikes: Array<{ __typename: 'User'; username: string; name: string | null; id: string }>;
  lastComments: Array<{
    __typename: 'Post';
    id: string;
    text: string;
    author: { __typename: 'User'; username: string; id: string };
  }>;
  players: Array<{ __typename: 'Player'; id: string; season: string; shortname: string }>;
};

export type CommentListFragment = TypedDocumentNode<CommentList>;
export type PostAuthorFragment = TypedDocumentNode<PostAuthor>;
export type PostGridFragment = TypedDocumentNode<PostGrid>;
export type PostListFragment = TypedDocumentNode<PostList>;
