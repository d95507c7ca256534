/*
 * Defines the search screen's queries for events, users and tags. User queries return UserList
 * rows under `users`, whether they come from a filter, a text search or an event. An event's id
 * from `ACTIVE_EVENTS_QUERY` is what `USERS_FOR_EVENT_QUERY` needs to build its document.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/search.ts';
import { UserListFragment } from './userFragments.ts';

export const ACTIVE_EVENTS_QUERY: Typed.ACTIVE_EVENTS_QUERY = gql`
  query ACTIVE_EVENTS_QUERY {
    events: activeEvents {
      id
      text
      active
    }
  }
`;

/**
 * Keyed by event id and never emptied, so it keeps one document per event for as long as the
 * module lives.
 */
const eventDocuments = new Map<string, Typed.USERS_FOR_EVENT_QUERY>();

/**
 * The standing in an event is a field named after the event, so each event has its own document. It is
 * cached: with a new document at each render, `useQuery` would fetch again.
 */
export function USERS_FOR_EVENT_QUERY(eventId: string): Typed.USERS_FOR_EVENT_QUERY {
  // The id is needed twice: pasted into the field name here, and passed by the caller as
  // `$eventId`. Id `42` gives `eventRank: event_42`; only letters, digits and underscores form a
  // valid name.
  const document: Typed.USERS_FOR_EVENT_QUERY =
    eventDocuments.get(eventId) ??
    gql`
      query USERS_FOR_EVENT($eventId: String!, $first: Int, $offset: Int) {
        users: usersForEvent(eventId: $eventId, first: $first, offset: $offset) {
          ...UserList
          eventRank: event_${eventId}
        }
      }
      ${UserListFragment}
    `;
  eventDocuments.set(eventId, document);
  return document;
}

export const SEARCH_USERS_QUERY: Typed.SEARCH_USERS_QUERY = gql`
  query SEARCH_USERS_QUERY_V2(
    $first: Int
    $offset: Int
    $filter: _UserFilter
    $orderBy: [_UserOrdering]
    $nation: ID
    $club: ID
  ) {
    users: User(
      first: $first
      offset: $offset
      filter: $filter
      orderBy: $orderBy
      nation: $nation
      club: $club
    ) {
      ...UserList
    }
  }
  ${UserListFragment}
`;

export const FUSE_SEARCH_USERS_QUERY: Typed.FUSE_SEARCH_USERS_QUERY = gql`
  query FUSE_SEARCH_USERS_QUERY($text: String!, $first: Int, $offset: Int) {
    users: userFuseSearch(text: $text, first: $first, offset: $offset) {
      ...UserList
    }
  }
  ${UserListFragment}
`;

/**
 * `count` only breaks ties in `order`: a tag with order 2 and count 5 comes before one with order
 * 1 and count 900.
 */
export const SEARCH_TAGS_QUERY: Typed.SEARCH_TAGS_QUERY = gql`
  query SearchTags($text: String!, $first: Int, $offset: Int) {
    tags: Tag(
      filter: { text_contains: $text }
      orderBy: [order_desc, count_desc]
      first: $first
      offset: $offset
    ) {
      text
      count
      order
    }
  }
`;
