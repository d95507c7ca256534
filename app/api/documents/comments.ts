import { gql } from '../gql.ts';
import type * as Typed from '../generated/comments.ts';
import { CommentListFragment } from './postFragments.ts';

export const POST_COMMENTS_QUERY: Typed.POST_COMMENTS_QUERY = gql`
  query POST_COMMENTS_QUERY($postId: ID!, $first: Int, $offset: Int) {
    comments: postComments(postId: $postId, first: $first, skip: $offset) {
      ...CommentList
    }
  }
  ${CommentListFragment}
`;

export const PLAYER_COMMENTS_QUERY: Typed.PLAYER_COMMENTS_QUERY = gql`
  query PLAYER_COMMENTS_QUERY_V2($playerId: ID!, $season: String!, $first: Int, $offset: Int) {
    comments: playerCommentsV2(playerId: $playerId, season: $season, first: $first, skip: $offset) {
      ...CommentList
    }
  }
  ${CommentListFragment}
`;

export const SQUAD_COMMENTS_QUERY: Typed.SQUAD_COMMENTS_QUERY = gql`
  query SQUAD_COMMENTS_QUERY($squadId: ID!, $first: Int, $offset: Int) {
    comments: squadComments(squadId: $squadId, first: $first, skip: $offset) {
      ...CommentList
    }
  }
  ${CommentListFragment}
`;

export const COMMENT: Typed.COMMENT = gql`
  mutation COMMENT_V2($postId: ID!, $text: String, $tags: [String], $mentionedUsers: [String]) {
    createComment: createCommentV2(
      postId: $postId
      text: $text
      tags: $tags
      mentionedUsers: $mentionedUsers
    ) {
      ...CommentList
    }
  }
  ${CommentListFragment}
`;

export const PLAYER_COMMENT: Typed.PLAYER_COMMENT = gql`
  mutation PLAYER_COMMENT_V3(
    $playerId: ID!
    $season: String!
    $text: String
    $tags: [String]
    $mentionedUsers: [String]
  ) {
    createPlayerComment: createPlayerCommentV3(
      playerId: $playerId
      season: $season
      text: $text
      tags: $tags
      mentionedUsers: $mentionedUsers
    ) {
      ...CommentList
    }
  }
  ${CommentListFragment}
`;

export const SQUAD_COMMENT: Typed.SQUAD_COMMENT = gql`
  mutation SQUAD_COMMENT($squadId: ID!, $text: String, $tags: [String], $mentionedUsers: [String]) {
    createSquadComment(squadId: $squadId, text: $text, tags: $tags, mentionedUsers: $mentionedUsers) {
      ...CommentList
    }
  }
  ${CommentListFragment}
`;
