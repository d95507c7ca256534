/*
 * Checks how ranks, awards and standings turn into titles, pictures, colours, messages and
 * queries. Most tests are tables of cases at the edges of a rule, passed straight to the functions
 * without rendering anything or asking a server. The one thing the cases share is the spy on
 * `flashBar`, which records messages in place of showing them.
 */
import { print } from 'graphql';
import { describe, expect, it, vi } from 'vitest';

import { flashBar } from '../../core/errors/flashBar';
import { ProfilesViewMode as Mode } from '../../game/enums';
import { imageForRank } from './rankPictures';
import { isRanked, rankTitle } from './ranks';
import { eventForMode, placeColor, usersDocument } from './standings';
import {
  monthRankImage,
  showAchievementMessage,
  showPeriodRankMessage,
  trophyImage,
  weekRankImage,
  wornBadges,
} from './trophies';

describe('ranks', () => {
  // The rows sit on the tier edges: 100 is the last top place and 101 the first elite code. 107 is
  // past 106, where silver starts, so it is number 1 of its tier.
  it.each([
    [1, 'TOP 1', 'top100'],
    [100, 'TOP 100', 'top100'],
    [101, 'ELITE 1', 'elite1'],
    [103, 'ELITE 3', 'elite3'],
    [105, 'GOLD 2', 'gold2'],
    [107, 'SILVER 1', 'silver1'],
    [109, 'SILVER 3', 'silver3'],
    [110, 'BRONZE 1', 'bronze1'],
    [112, 'BRONZE 3', 'bronze3'],
  ])('%i is %s', (rank, title, picture) => {
    expect(rankTitle(rank)).toBe(title);
    // The folder stands directly before the file name, so a thumbnail's path would fail this check
    // and a full picture's path the next one.
    expect(imageForRank(rank, false).imageSource).toContain(`weekend_league/${picture}.png`);
    expect(imageForRank(rank, true).imageSource).toContain(`thumb/${picture}.png`);
  });

  it('end after the last bronze one, which stands in for a missing rank', () => {
    // null counts as 112, the last ranked code, and 113 is the first one beyond it.
    expect([112, null, 113].map(isRanked)).toEqual([true, true, false]);
  });
});

describe('awards', () => {
  // The spy keeps its calls from case to case, so the tests below read the last call or clear it
  // first.
  const shown = vi.spyOn(flashBar, 'show').mockImplementation(() => {});

  it('are worn one of a kind, the greatest trophy wherever it stands', () => {
    const badges = [
      { type: 'wl', rank: 1 },
      { type: 'dayPost' },
      { type: 'weekUser', rank: 2 },
      { type: 'weekUser', rank: 1 },
      { type: 'monthPost' },
      { type: 'weekPost' },
    ];
    // Of the two `weekUser` badges, the first in the list wins, even though its rank is 2. For the
    // trophy the type decides: `monthPost` at index 4 beats `dayPost` at index 1.
    expect(wornBadges(badges)).toEqual({ month: undefined, week: badges[2], trophy: badges[4] });
  });

  // Just the places 1 and 2 have a metal of their own. Place 4 and a missing rank both come out as
  // bronze.
  it.each([
    [1, 'Gold', 'Award4'],
    [2, 'Silver', 'Award5'],
    [4, 'Bronze', 'Award6'],
    [null, 'Bronze', 'Award6'],
  ])('of place %s are %s', (rank, metal, wreath) => {
    const badge = { type: 'monthUser', rank };
    expect(monthRankImage(badge)).toContain(wreath);
    expect(weekRankImage(badge)).toContain(`${metal}Medal`);
    showPeriodRankMessage('month', badge);
    expect(shown.mock.lastCall).toMatchObject([
      { message: 'Month rank', description: `The user has a ${metal} monthly rank`, duration: 6000 },
    ]);
  });

  it.each([
    ['monthPost', 'TrophyCup', ['The user created the Greatest Post of the month']],
    ['dayPost', 'TrophyStar', ['The user created the Greatest Post of the day']],
    ['rivals', 'TrophyStar', []],
  ])('for %s are a %s', (type, picture, messages) => {
    // Without this, the messages of earlier cases would be in the list, and `rivals` expects an
    // empty one.
    shown.mockClear();
    expect(trophyImage({ type })).toContain(picture);
    showAchievementMessage(type);
    expect(shown.mock.calls.map(([{ description }]) => description)).toEqual(messages);
  });
});

describe('standings', () => {
  const past = { id: 'a', text: 'Past', active: false };
  const running = { id: 'b', text: 'Running', active: true };

  it.each([
    ['the running event', Mode.EventMode, null, [past, running], running],
    ['the first event when none runs', Mode.EventMode, null, [past], past],
    ['the event chosen before', Mode.EventMode, past, [past, running], past],
    ['no event when there is none', Mode.EventMode, null, [], null],
    ['no event with a period', Mode.Daily, running, [running], null],
  ])('take %s', (_, mode, chosen, events, expected) => {
    // `toBe` compares identity, so the result must be the very object that was passed in, not a
    // copy.
    expect(eventForMode(mode, chosen, events)).toBe(expected);
  });

  // A text of spaces counts as none. An id that isn't a plain word is left out of the document,
  // and the general user query is used.
  it.each([
    ['cup_26', ' ', 'eventRank: event_cup_26'],
    ['cup_26', 'ana', 'userFuseSearch('],
    [undefined, 'ana', 'userFuseSearch('],
    [undefined, '  ', 'User('],
    ['x } secret {', '', 'User('],
    ['', 'ana', 'userFuseSearch('],
  ])('with the event %j and the text %j ask for %s', (eventId, text, field) => {
    expect(print(usersDocument(eventId, text))).toContain(field);
  });

  it('mark the first 10, 40 and 100 places, but only of a whole period', () => {
    const [gold, grey, bronze] = ['#F4CD3E', '#5C5C5C', '#BC7F40'];
    // Indexes start at 0, so 9 is the tenth place and still gold, while 100 is place 101 and gets
    // no colour.
    const marks = [9, 10, 39, 40, 99, 100].map((index) => placeColor(index, Mode.Weekly));
    expect(marks).toEqual([gold, grey, grey, bronze, bronze, undefined]);
    // The chain moves on only while a result is undefined, so a colour from any of the three calls
    // would fail the test.
    expect(placeColor(0) ?? placeColor(0, Mode.AllTime) ?? placeColor(0, Mode.Weekly, true)).toBeUndefined();
  });
});
