// Made by `npm run generate` from documents/comments.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';
import type { CommentList } from './postFragments.ts';

export type COMMENT_Variables = {
  postId: string;
  text?: string | null;
  tags?: Array<string | null> | string | null;
  mentionedUsers?: Array<string | null> | string | null;
};
export type COMMENT_Data = { createComment: CommentList };

export type PLAYER_COMMENT_Variables = {
  playerId: string;
  season: string;
  text?: string | null;
  tags?: Array<string | null> | string | null;
  mentionedUsers?: Array<string | null> | string | null;
};
export type PLAYER_COMMENT_Data = { createPlayerComment: CommentList };

export type PLAYER_COMMENTS_QUERY_Variables = {
  playerId: string;
  season: string;
  first?: number | null;
  offset?: number | null;
};
export type PLAYER_COMMENTS_QUERY_Data = { comments: Array<CommentList> };

export type POST_COMMENTS_QUERY_Variables = { postId: string; first?: number | null; offset?: number | null };
export type POST_COMMENTS_QUERY_Data = { comments: Array<CommentList> };

export type SQUAD_COMMENT_Variables = {
  squadId: string;
  text?: string | null;
  tags?: Array<string | null> | string | null;
  mentionedUsers?: Array<string | null> | string | null;
};
export type SQUAD_COMMENT_Data = { createSquadComment: CommentList };

export type SQUAD_COMMENTS_QUERY_Variables = {
  squadId: string;
  first?: number | null;
  offset?: number | null;
};
export type SQUAD_COMMENTS_QUERY_Data = { comments: Array<CommentList> };

export type COMMENT = TypedDocumentNode<COMMENT_Data, COMMENT_Variables>;
export type PLAYER_COMMENT = TypedDocumentNode<PLAYER_COMMENT_Data, PLAYER_COMMENT_Variables>;
export type PLAYER_COMMENTS_QUERY = TypedDocumentNode<
  PLAYER_COMMENTS_QUERY_Data,
  PLAYER_COMMENTS_QUERY_Variables
>;
export type POST_COMMENTS_QUERY = TypedDocumentNode<POST_COMMENTS_QUERY_Data, POST_COMMENTS_QUERY_Variables>;
export type SQUAD_COMMENT = TypedDocumentNode<SQUAD_COMMENT_Data, SQUAD_COMMENT_Variables>;
export type SQUAD_COMMENTS_QUERY = TypedDocumentNode<
  SQUAD_COMMENTS_QUERY_Data,
  SQUAD_COMMENTS_QUERY_Variables
>;
