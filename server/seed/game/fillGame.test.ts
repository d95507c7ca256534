/*
 * Checks the seeded game data through the API, as the app would query it. One seeded server and
 * one list of all players are set up once and shared by the tests. Opening a pack and deleting an
 * account change that server's data, and the deletion comes last, after the tests that expect the
 * complete content. Several checks collect the offending items and expect an empty list, so that a
 * failure names them.
 */
import { print } from 'graphql';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { OPEN_PACK } from '../../../app/api/documents/fantasyPacks.ts';
import {
  FANTASY_SQUADS_DETAILS_QUERY,
  SEARCH_FANTASY_SQUADS_QUERY,
} from '../../../app/api/documents/fantasySquads.ts';
import { PlayerDetailsFragment } from '../../../app/api/documents/playerFragments.ts';
import { USER_PLAYERS } from '../../../app/api/documents/players.ts';
import { ALL_QUIZ_RECORDS, DAILY_QUIZ_RECORDS } from '../../../app/api/documents/quiz.ts';
import {
  CREATE_SQUAD,
  RECENT_SQUADS_QUERY,
  SQUADS_DETAILS_QUERY,
} from '../../../app/api/documents/squads.ts';
import type { PlayerDetails } from '../../../app/api/generated/playerFragments.ts';
import {
  currentSeason,
  isHeroCard,
  isIconCard,
  ownSeasonOf,
  plainPlaystyles,
  positionsFactor,
  seasons,
} from '../../../app/game/tables.ts';
import { listedSeasons } from '../../players/seasons.ts';
import { startTestServer, type TestServer } from '../../testing/testServer.ts';
import type { TestUser } from '../../testing/TestUser.ts';
import { regulars } from '../community/people.ts';
import { team } from './footballers.ts';

let server: TestServer;
let host: TestUser;
let players: PlayerDetails[];

beforeAll(async () => {
  server = await startTestServer({ seed: true });
  // The first regular is also the first user in the seed, and thus a host with the most cards.
  host = server.signInAs(regulars[0]!.id);
  const query = `query ($season: String) { Player(season: $season) { ...PlayerDetails } } ${print(PlayerDetailsFragment)}`;
  // One query per listed season, all sent at once. Promise.all keeps their order and fails the
  // setup if one query fails.
  const answers = listedSeasons.map(({ id }) =>
    host.ask<{ Player: PlayerDetails[] }, object>(query, { season: id }),
  );
  players = (await Promise.all(answers)).flatMap((answer) => answer.Player);
});
afterAll(() => server.close());

test('every season has cards, and the current one has every kind that the app must draw', () => {
  const bySeason = Map.groupBy(players, (player) => player.season);
  // The last four seasons from the newest back, then season 10. The numbers are exact, so a change
  // to the amount of seeded cards must be repeated here.
  expect([...seasons.slice(-4).reverse(), '10'].map((season) => bySeason.get(season)?.length)).toEqual([
    400, 150, 150, 20, 20,
  ]);
  // Own cards belong to a separate season. At least one must wear a custom design, which shows
  // that the design ids in the seed match.
  expect(bySeason.get(ownSeasonOf(currentSeason))!.some((player) => player.playerVersion.custom)).toBe(true);

  // Each entry tells whether a card is of that kind. One matching card in the current season is
  // enough.
  const kinds: Record<string, (player: PlayerDetails) => unknown> = {
    icon: isIconCard,
    hero: isHeroCard,
    untradeable: (player) => player.untradeable,
    reward: (player) => player.rewardVersion,
    faceless: (player) => !player.avatar,
    // There is a picture, but its size is not known.
    unsized: (player) => player.avatar && !player.imageWidth,
    // The picture is not square.
    dynamic: (player) => player.imageWidth !== player.imageHeight,
    versatile: (player) => player.altPositions.length > 1,
    gifted: (player) => player.playstylePlusList.length > 1,
  };
  // Lists the kinds without a card, so that a failure shows their names.
  expect(Object.keys(kinds).filter((kind) => !bySeason.get(currentSeason)!.some(kinds[kind]!))).toEqual([]);
});

test('every season has enough cards for a team, and the current one has several good cards for every slot', () => {
  const playing = (season: string, position: string) =>
    players.filter((player) => player.season === season && player.position === position);
  // Both centre-backs and both central midfielders in the team ask for the same position, so one
  // card is enough for the pair.
  const gaps = seasons.flatMap((season) =>
    team
      .filter((position) => playing(season, position).length === 0)
      .map((position) => `${season} ${position}`),
  );
  expect(gaps).toEqual([]);
  const goldCards = (position: string) =>
    playing(currentSeason, position).filter(({ rating }) => rating >= 75);
  // These positions are not in the team list. They come from the clubs' other systems and the
  // small leagues, so they are the first to run short.
  expect(['LM', 'RM', 'CF', 'LWB', 'RWB'].filter((position) => goldCards(position).length < 4)).toEqual([]);
});

test('stats fit position and rating', () => {
  const misfits = players.filter((player) => {
    // The comparison with '23' is evaluated before the inequality. A keeper is a misfit if pace is
    // missing in a later season, or present up to season 23.
    if (player.position === 'GK') return !player.gkdiving || (player.pace === null) !== player.season <= '23';
    // The cast is for the type checker; the lookup uses the card's real position.
    const weights = Object.entries(positionsFactor[player.position as 'ST']);
    const worked = weights.reduce((sum, [stat, weight]) => sum + player[stat as 'vision'] * weight, 0);
    // Stats are rounded and clamped between 10 and 99, so the calculated rating cannot match
    // exactly. A card rated 80 may work out between 77.5 and 82.5.
    return Math.abs(worked - player.rating) > 2.5;
  });
  expect(misfits.map(({ season, id }) => `${season} ${id}`)).toEqual([]);
  const playstyles = players.flatMap((player) => [...player.playstyles, ...player.playstylePlusList]);
  // Every playstyle in use must be one that the app knows. The list may contain more than the
  // cards use.
  expect(plainPlaystyles).toEqual(expect.arrayContaining([...new Set(playstyles)]));
});

test('there are squads of both models, a ranked fantasy league and quiz records of today', async () => {
  const { squads } = await host.ask(RECENT_SQUADS_QUERY, {});
  // Two different values mean that squads with the new and with the old chemistry are both among
  // the recent ones.
  expect(new Set(squads.map((squad) => squad.newChemistry)).size).toBe(2);
  // A very low rating or a price of zero would show that a squad was filled with unsuitable or
  // unpriced cards.
  expect(squads.filter((squad) => squad.rating < 65 || squad.psPrice === 0)).toEqual([]);
  const league = (await host.ask(SEARCH_FANTASY_SQUADS_QUERY, { first: 3 })).squads;
  // The ranks must start at 1 without gaps, in the order of the answer, and each squad needs three
  // best players.
  expect(league.map((squad) => [squad.currentRank, squad.bestPlayers.length])).toEqual([
    [1, 3],
    [2, 3],
    [3, 3],
  ]);
  expect((await host.ask(DAILY_QUIZ_RECORDS, {})).quizRecords.length).toBeGreaterThan(5);
});

test("the first user's fantasy squad has a reward, and a pack with one of its own starters", async () => {
  const squad = (await host.ask(FANTASY_SQUADS_DETAILS_QUERY, { id: 'fantasy-1' })).squad[0]!;
  expect(squad.rewards).toHaveLength(1);
  // What was paid for the cards and the coins left must add up to the starting budget.
  expect(squad.cards.reduce((sum, card) => sum + card.purchasePrice!, squad.coinsLeft!)).toBe(100_000);
  const { cards } = (await host.ask(OPEN_PACK, { squadId: squad.id, packId: squad.packs![0]!.id })).squad;
  // The first card's player is found twice after opening: once as the starter and once from the
  // pack.
  expect(cards.filter((card) => card.player.id === squad.cards[0]!.player.id)).toHaveLength(2);
});

test('deleting an account deletes its content, and squads and cards of other users stay valid', async () => {
  // Neither of them is the host, whose session the other tests use.
  const [deleted, other] = [2, 3].map((index) => server.signInAs(regulars[index]!.id)) as [
    TestUser,
    TestUser,
  ];
  const cardsOf = async ({ id }: TestUser) => (await other.ask(USER_PLAYERS, { id })).players;
  const [lent, kept] = [(await cardsOf(deleted))[0]!, (await cardsOf(other))[0]!];
  // Puts a design by the deleted user on all cards of the other one, so that the deletion has to
  // deal with a design that is still in use.
  server.services.db.run(
    `UPDATE players SET customDesignId = (SELECT id FROM shared_items JOIN custom_designs USING (id) WHERE authorId = :author)
     WHERE ownerId = :owner`,
    { author: deleted.id, owner: other.id },
  );
  // Makes sure that the update found a design. Without this, the later check for no custom design
  // would pass for the wrong reason.
  expect((await cardsOf(other))[0]!.playerVersion.custom).toBe(true);
  // One card of each user, so that the other user's squad depends on content that is about to go.
  const cards = [lent, kept].map(({ id, season, position }, slot) => ({
    playerId: id,
    season,
    position,
    squadPosition: `pos${slot}`,
  }));
  const { id } = (await other.ask(CREATE_SQUAD, { name: 'Loans', formation: '433', updated: '', cards }))
    .createSquad;

  await deleted.call('/records/remove', { path: `users/${deleted.id}` });

  expect(await cardsOf(deleted)).toEqual([]);
  // The lent card has left the squad. The kept card stays, but without the deleted author's
  // design.
  expect((await other.ask(SQUADS_DETAILS_QUERY, { id })).squad[0]!.cards).toMatchObject([
    { player: { id: kept.id, playerVersion: { custom: false } } },
  ]);
  const authors = [
    ...(await other.ask(RECENT_SQUADS_QUERY, {})).squads.map((squad) => squad.author.id),
    ...(await other.ask(SEARCH_FANTASY_SQUADS_QUERY, {})).squads.map((squad) => squad.author.id),
    ...(await other.ask(ALL_QUIZ_RECORDS, {})).quizRecords.map((record) => record.owner.id),
  ];
  // Shows that the lists are not empty, which would make the next check meaningless.
  expect(authors).toContain(other.id);
  expect(authors).not.toContain(deleted.id);
});
