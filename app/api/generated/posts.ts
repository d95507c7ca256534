// Made by `npm run generate` from documents/posts.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';

export type InfoInput = { appVersion?: string | null };

export type PlayerInput = { id: string; season: string };

export type DELETE_POST_Variables = { postId: string };
export type DELETE_POST_Data = { deletePost: string };

export type LIKE_Variables = { postId: string; created: string };
export type LIKE_Data = {
  likePost: {
    __typename: 'LikeResponse';
    myUsername: string;
    like: boolean;
    postAuthor: string;
    text: string;
    postImage: string;
  };
};

export type POST_V4_Variables = {
  text?: string | null;
  contentUrl?: string | null;
  thumbUrl?: string | null;
  width?: number | null;
  height?: number | null;
  contentType: string;
  created: string;
  tags?: Array<string | null> | string | null;
  mentionedUsers?: Array<string | null> | string | null;
  info: InfoInput;
  assets?: Array<string | null> | string | null;
  templateId?: string | null;
  carousel?: Array<string | null> | string | null;
  players?: Array<PlayerInput | null> | PlayerInput | null;
};
export type POST_V4_Data = {
  post: { __typename: 'Post'; id: string; text: string; author: { __typename: 'User'; username: string } };
};

export type SHARE_PLAYER_POST_V5_Variables = {
  playerId: string;
  season: string;
  text?: string | null;
  contentUrl?: string | null;
  thumbUrl?: string | null;
  width?: number | null;
  height?: number | null;
  created: string;
  tags?: Array<string | null> | string | null;
  mentionedUsers?: Array<string | null> | string | null;
  carousel?: Array<string | null> | string | null;
};
export type SHARE_PLAYER_POST_V5_Data = {
  post: { __typename: 'Post'; id: string; text: string; author: { __typename: 'User'; username: string } };
};

export type SHARE_SQUAD_POST_V4_Variables = {
  squadId: string;
  text?: string | null;
  contentUrl?: string | null;
  thumbUrl?: string | null;
  width?: number | null;
  height?: number | null;
  created: string;
  tags?: Array<string | null> | string | null;
  mentionedUsers?: Array<string | null> | string | null;
  carousel?: Array<string | null> | string | null;
};
export type SHARE_SQUAD_POST_V4_Data = {
  post: { __typename: 'Post'; id: string; text: string; author: { __typename: 'User'; username: string } };
};

export type DELETE_POST = TypedDocumentNode<DELETE_POST_Data, DELETE_POST_Variables>;
export type LIKE = TypedDocumentNode<LIKE_Data, LIKE_Variables>;
export type POST_V4 = TypedDocumentNode<POST_V4_Data, POST_V4_Variables>;
export type SHARE_PLAYER_POST_V5 = TypedDocumentNode<
  SHARE_PLAYER_POST_V5_Data,
  SHARE_PLAYER_POST_V5_Variables
>;
export type SHARE_SQUAD_POST_V4 = TypedDocumentNode<SHARE_SQUAD_POST_V4_Data, SHARE_SQUAD_POST_V4_Variables>;
