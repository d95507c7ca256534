/*
 * Builds, once at import, a table from a label to the JSON text of a ready-to-send GraphQL
 * request. Each entry pairs one of the app's own documents with fixed variables, so a change to a
 * document in the app changes the request here too. Some labels share a document and differ only
 * in their variables, which lets a plain and a filtered search, or a correct and a mistyped name,
 * be told apart. The comments and chat messages entries take their ids from the crowd data, so
 * that data has to be in the database they are sent to.
 */
import type { TypedDocumentNode } from '@apollo/client';
import { addTypenameToDocument } from '@apollo/client/utilities';
import { print } from 'graphql';

import { CONVERSATION_MESSAGES_UPDATE, USER_CONVERSATIONS_QUERY } from '../../app/api/documents/chat.ts';
import { POST_COMMENTS_QUERY } from '../../app/api/documents/comments.ts';
import { RECOMMENDED_POSTS_V2, USER_FEED_QUERY, USER_POSTS_GRID } from '../../app/api/documents/feed.ts';
import { PLAYER_FUSE_SEARCH_V2, PLAYER_SEARCH_V2 } from '../../app/api/documents/players.ts';
import { FOLLOWERS_QUERY } from '../../app/api/documents/relations.ts';
import { FUSE_SEARCH_USERS_QUERY, SEARCH_USERS_QUERY } from '../../app/api/documents/search.ts';
import { USER_DETAILS_BY_ID_QUERY } from '../../app/api/documents/users.ts';
import { BUSY_CHAT, BUSY_POST } from './fillCrowd.ts';

/** Returns the body of a request, as the app's GraphQL client sends it. */
function request<Variables>(document: TypedDocumentNode<unknown, Variables>, variables: NoInfer<Variables>) {
  // `addTypenameToDocument` adds `__typename` to the nested selections, and `print` turns the
  // syntax tree into query text. `NoInfer` makes the document alone decide the type of the
  // variables, so a wrong variable is a type error.
  return JSON.stringify({ query: print(addTypenameToDocument(document)), variables });
}

/** The main queries of the app, with the page sizes of its screens. */
export const queries = {
  'feed: following': request(USER_FEED_QUERY, { first: 15, offset: 20 }),
  'feed: for you': request(RECOMMENDED_POSTS_V2, { first: 10, offset: 15 }),
  'players: popular': request(PLAYER_SEARCH_V2, {
    season: '25',
    orderBy: ['nodeRank_desc', 'rating_desc', 'nameLowercase_desc'],
    first: 30,
  }),
  'players: filtered': request(PLAYER_SEARCH_V2, {
    season: '25',
    filter: { rating_gte: 75, OR: [{ position_in: ['ST'] }, { altPositions_some: { id_in: ['ST'] } }] },
    orderBy: ['latestPsPrice_desc', 'rating_desc', 'nameLowercase_desc'],
    first: 30,
  }),
  'name: player': request(PLAYER_FUSE_SEARCH_V2, { season: '25', text: 'falk', first: 10 }),
  'name: player, mistyped': request(PLAYER_FUSE_SEARCH_V2, { season: '25', text: 'flaken', first: 10 }),
  'name: user': request(FUSE_SEARCH_USERS_QUERY, { text: 'mar', first: 30 }),
  'name: user, mistyped': request(FUSE_SEARCH_USERS_QUERY, { text: 'lindquist', first: 30 }),
  profile: request(USER_DETAILS_BY_ID_QUERY, { id: 'user-1' }),
  'profile: posts': request(USER_POSTS_GRID, { userId: 'user-1', first: 18 }),
  'profile: followers': request(FOLLOWERS_QUERY, { id: 'user-1', first: 30 }),
  standings: request(SEARCH_USERS_QUERY, { filter: { nodeRank_gt: 0 }, orderBy: 'nodeRank_desc', first: 30 }),
  comments: request(POST_COMMENTS_QUERY, { postId: BUSY_POST, first: 15 }),
  'chat: list': request(USER_CONVERSATIONS_QUERY, { first: 15 }),
  'chat: messages': request(CONVERSATION_MESSAGES_UPDATE, { conversationId: BUSY_CHAT, first: 20 }),
};
