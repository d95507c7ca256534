/*
 * Defines the mutations that create, like and delete posts. There are three ways to create one:
 * from free content, from a squad or from a player. They share the text, media, tag and mention
 * variables and return the new post under the alias `post` with the same few fields, so one
 * success handler can serve the three. `$created` is required wherever a post or like is made, and
 * the caller supplies it.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/posts.ts';

/**
 * Only `$contentType`, `$created` and `$info` are required; text and media may be null, so GraphQL
 * does not reject a post with neither. The response is too small for a feed row: PostList fields
 * have to be fetched separately.
 */
export const POST_V4: Typed.POST_V4 = gql`
  mutation CREATE_POST_CONTENT_V7(
    $text: String
    $contentUrl: String
    $thumbUrl: String
    $width: Int
    $height: Int
    $contentType: String!
    $created: String!
    $tags: [String]
    $mentionedUsers: [String]
    $info: InfoInput!
    $assets: [ID]
    $templateId: ID
    $carousel: [String]
    $players: [PlayerInput]
  ) {
    post: createPostAndContentV7(
      text: $text
      contentUrl: $contentUrl
      thumbUrl: $thumbUrl
      width: $width
      height: $height
      contentType: $contentType
      created: $created
      tags: $tags
      mentionedUsers: $mentionedUsers
      info: $info
      assets: $assets
      templateId: $templateId
      carousel: $carousel
      players: $players
    ) {
      id
      author {
        username
      }
      text
    }
  }
`;

/**
 * The squad id takes the place of the content type, info, assets, template and player variables,
 * which this mutation does not accept.
 */
export const SHARE_SQUAD_POST_V4: Typed.SHARE_SQUAD_POST_V4 = gql`
  mutation SHARE_SQUAD_POST_V4(
    $squadId: ID!
    $text: String
    $contentUrl: String
    $thumbUrl: String
    $width: Int
    $height: Int
    $created: String!
    $tags: [String]
    $mentionedUsers: [String]
    $carousel: [String]
  ) {
    post: shareSquadV4(
      squadId: $squadId
      text: $text
      contentUrl: $contentUrl
      thumbUrl: $thumbUrl
      width: $width
      height: $height
      created: $created
      tags: $tags
      mentionedUsers: $mentionedUsers
      carousel: $carousel
    ) {
      id
      author {
        username
      }
      text
    }
  }
`;

/**
 * Same as sharing a squad, except that the subject is named by two required values, the player id
 * and the season.
 */
export const SHARE_PLAYER_POST_V5: Typed.SHARE_PLAYER_POST_V5 = gql`
  mutation SHARE_PLAYER_POST_V5(
    $playerId: ID!
    $season: String!
    $text: String
    $contentUrl: String
    $thumbUrl: String
    $width: Int
    $height: Int
    $created: String!
    $tags: [String]
    $mentionedUsers: [String]
    $carousel: [String]
  ) {
    post: sharePlayerV5(
      playerId: $playerId
      season: $season
      text: $text
      contentUrl: $contentUrl
      thumbUrl: $thumbUrl
      width: $width
      height: $height
      created: $created
      tags: $tags
      mentionedUsers: $mentionedUsers
      carousel: $carousel
    ) {
      id
      author {
        username
      }
      text
    }
  }
`;

/**
 * The result is a summary of the like, not a Post, and has no post id. The caller must remember
 * which `postId` it sent in order to update the right row.
 */
export const LIKE: Typed.LIKE = gql`
  mutation LIKE($postId: ID!, $created: String!) {
    likePost: likePostV2(postId: $postId, created: $created) {
      myUsername
      like
      postAuthor
      text
      postImage
    }
  }
`;

/**
 * No selection follows the field, so the result is a leaf value; removing the post from loaded
 * lists is up to the caller.
 */
export const DELETE_POST: Typed.DELETE_POST = gql`
  mutation DELETE_POST($postId: ID!) {
    deletePost(postId: $postId)
  }
`;
