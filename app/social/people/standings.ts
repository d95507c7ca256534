import {
  FUSE_SEARCH_USERS_QUERY,
  SEARCH_USERS_QUERY,
  USERS_FOR_EVENT_QUERY,
} from '../../api/documents/search';
import { ProfilesViewMode } from '../../game/enums';

export interface StandingEvent {
  id: string;
  text: string;
  active: boolean;
}

/** Returns the event for a new mode. A period has none, or the list would still show the old event. */
export function eventForMode(
  mode: ProfilesViewMode,
  chosen: StandingEvent | null,
  events: readonly StandingEvent[],
): StandingEvent | null {
  if (mode !== ProfilesViewMode.EventMode) return null;
  return chosen ?? events.find(({ active }) => active) ?? events[0] ?? null;
}

/** Returns the query for the list. A text takes precedence over an event, and an event over the period. */
export function usersDocument(eventId: string | undefined, text: string) {
  if (text.trim()) return FUSE_SEARCH_USERS_QUERY;
  // The id is inserted into the document's text, so it must be a plain word.
  return eventId !== undefined && /^\w+$/.test(eventId) ? USERS_FOR_EVENT_QUERY(eventId) : SEARCH_USERS_QUERY;
}

const placeMarks = [
  { places: 10, color: '#F4CD3E' },
  { places: 40, color: '#5C5C5C' },
  { places: 100, color: '#BC7F40' },
];

/** Returns the colour of the award that a row's place would earn if the period ended now. */
export function placeColor(index: number, mode?: ProfilesViewMode, filtered = false): string | undefined {
  if (mode === undefined || mode === ProfilesViewMode.AllTime || filtered) return undefined;
  return placeMarks.find(({ places }) => index < places)?.color;
}
