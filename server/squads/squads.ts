/*
 * Reads, checks and writes squads together with their cards. `addSquad` and `saveSquad` take their
 * columns from `lineUpColumns`, which refuses invalid values and fills in missing totals; then
 * they replace the cards and call `revalueSquad`. That order matters, because the prices are
 * summed from the card rows in the database. Mutations load a squad through `ownSquad` or
 * `ownFantasySquad`, which refuse callers who don't own it.
 */
import {
  calcPlayersChemistry,
  calcTeamChemistry,
  calcTeamRating,
  connectionsByName,
  formationByName,
} from '../../app/game/tables.ts';
import type { Database } from '../base/Database.ts';
import { searchKey } from '../base/textSearch.ts';
import type { Context } from '../graph/Context.ts';
import { refuse, refuseIfLonger, refuseUnlessUpTo } from '../graph/errors.ts';
import { MAX_COINS } from '../users/coins.ts';
import { replaceCards, type Card } from './squadCards.ts';

/** The fields that an edit can change. Missing totals are computed from the cards. */
export interface LineUp {
  name: string;
  formation: string;
  managerNation?: string | null;
  managerLeague?: string | null;
  rating?: number | null;
  chemistry?: number | null;
}

export interface Budget {
  platform: string;
  coinsLeft: number;
  boostsLeft: number;
}

export interface Squad extends LineUp {
  id: string;
  authorId: string;
  /**
   * A boolean from a request, but a number when read from the database. `lineUpColumns` accepts
   * both.
   */
  newChemistry: number | boolean;
}

export type FantasySquad = Squad & Budget;
export type SquadRow = Squad & { fantasy: number };

/** The lowest rank that has a badge. A new squad has it until the next ranking. */
export const defaultRank = 112;

const MAX_NAME_LENGTH = 100;
const MAX_ID_LENGTH = 20;
const MAX_TOTAL = 100;

export function findSquad(db: Database, id: string): SquadRow | undefined {
  return db.get('SELECT * FROM squads WHERE id = :id', { id });
}

export function ownSquad({ db, caller }: Context, id: string): SquadRow {
  const squad = findSquad(db, id);
  // A squad that doesn't exist gets the same refusal as one of another user.
  return squad?.authorId === caller.id ? squad : refuse('Only its owner may change a squad.');
}

export function ownFantasySquad(context: Context, id: string): FantasySquad {
  const squad = ownSquad(context, id);
  return squad.fantasy ? (squad as SquadRow & Budget) : refuse('That is not a fantasy squad.');
}

/**
 * The columns are picked by name, because the `squad` of a request can hold other fields too, such
 * as its `cards`. With a budget, the squad also gets its platform, coins, boosts and first rank.
 */
export function addSquad(db: Database, squad: Squad, cards: Card[], now: number, budget?: Budget): void {
  db.insert('squads', {
    id: squad.id,
    authorId: squad.authorId,
    newChemistry: squad.newChemistry,
    ...lineUpColumns(squad, cards),
    ...(budget && { ...budget, currentRank: defaultRank }),
    created: now,
    updated: now,
  });
  replaceCards(db, squad.id, cards);
  revalueSquad(db, squad.id);
}

/**
 * Leaves the author, `newChemistry` and the budget as they are stored. A sale relies on this: it
 * credits the coins first and then saves a squad object that was read before, whose old
 * `coinsLeft` must not overwrite the new one.
 */
export function saveSquad(db: Database, squad: Squad, cards: Card[], now: number): void {
  db.run(
    `UPDATE squads SET name = :name, searchName = :searchName, formation = :formation, rating = :rating,
       chemistry = :chemistry, managerNation = :managerNation, managerLeague = :managerLeague, updated = :now
     WHERE id = :id`,
    { id: squad.id, ...lineUpColumns(squad, cards), now },
  );
  replaceCards(db, squad.id, cards);
  revalueSquad(db, squad.id);
}

export function creditSquad(db: Database, squadId: string, coins: number): void {
  // Adds to the stored value and stops at the maximum: a squad 5 coins below it gains 5 from a
  // credit of 20.
  db.run('UPDATE squads SET coinsLeft = min(coinsLeft + :coins, :maxCoins) WHERE id = :squadId', {
    squadId,
    coins,
    maxCoins: MAX_COINS,
  });
}

/** Returns the squad after an edit. It keeps nothing of the old line-up, not even the totals. */
export function edited({ id, authorId, newChemistry }: Squad, lineUp: LineUp): Squad {
  // The line-up is spread first, so the stored id, author and chemistry rule win over fields of
  // the same name in a request.
  return { ...lineUp, id, authorId, newChemistry };
}

/**
 * For saving a squad whose cards have changed: null makes `lineUpColumns` compute the totals
 * instead of keeping the old ones.
 */
export const withoutTotals = (squad: Squad): Squad => ({ ...squad, rating: null, chemistry: null });

/** Updates the squad's prices: the sums of its starters' prices. Reward and untradable cards count as 0. */
export function revalueSquad(db: Database, id: string): void {
  // SQLite's `total` returns 0 when no card counts, where `sum` would return null.
  db.run(
    `UPDATE squads SET (psPrice, pcPrice, xboxPrice) = (
       SELECT total(latestPsPrice), total(latestPcPrice), total(latestXboxPrice)
       FROM squad_cards AS cards JOIN players ON players.season = cards.season AND players.id = playerId
       WHERE squadId = squads.id AND squadPosition LIKE 'pos%' AND tradable AND NOT wlReward
     ) WHERE id = :id`,
    { id },
  );
  // Needs its own statement after the first: within one UPDATE, SQLite would read the prices from
  // before the change.
  db.run(
    `UPDATE squads SET currentPrice = iif(platform = 'pc', pcPrice, psPrice) WHERE fantasy AND id = :id`,
    { id },
  );
}

/**
 * Validates the fields of a line-up and returns them as columns. It writes nothing, so a refusal
 * here comes before the squad's row or cards are touched.
 */
function lineUpColumns(squad: Squad, cards: Card[]) {
  const { name, formation } = squad;
  const managerNation = squad.managerNation ?? '';
  const managerLeague = squad.managerLeague ?? '';
  const newChemistry = Boolean(squad.newChemistry);
  const slots = formationByName(formation);
  // The lookup may return a formation with another name, so its result is compared with the name
  // that was asked for.
  if (slots.name !== formation) refuse('There is no such formation.');
  refuseIfLonger(name, MAX_NAME_LENGTH);
  refuseIfLonger(managerNation + managerLeague, 2 * MAX_ID_LENGTH);
  refuseUnlessUpTo(squad.rating, MAX_TOTAL, 'The rating');
  refuseUnlessUpTo(squad.chemistry, MAX_TOTAL, 'The chemistry');
  const links = connectionsByName(formation);
  const rated = calcPlayersChemistry(cards, slots, links, newChemistry, managerNation, managerLeague);
  // A given total is kept, even 0, since `??` replaces just null and undefined.
  return {
    name,
    searchName: searchKey(name),
    formation,
    managerNation,
    managerLeague,
    rating: squad.rating ?? calcTeamRating(cards),
    chemistry: squad.chemistry ?? calcTeamChemistry(rated, newChemistry),
  };
}
