/*
 * Turns the cards of a request or of the database into `Card` objects that carry their player,
 * checks line-ups, and writes the cards of a squad. Requests come in through `placedCards` and
 * rows through `storedCards`; both get their players from `withPlayers`. `replaceCards` goes the
 * other way and splits the player into season and id again. It checks nothing itself, so callers
 * have to validate the cards first.
 */
import type { CardInput } from '../../app/api/generated/squads.ts';
import { ReservedPrefix } from '../../app/game/enums.ts';
import { isPosition, squadSlots } from '../../app/game/tables.ts';
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { playerKey, playersByKeys, type Player } from '../players/players.ts';

export interface WithCards {
  cards?: (CardInput | null)[] | null;
}

/**
 * `squadPosition` is a slot of the squad or the reserve; `position` is what the card plays as,
 * which can differ from the player's own position.
 */
export interface Card {
  id: string;
  player: Player;
  position: string;
  squadPosition: string;
  chemistryStyle: string;
  loyalty: boolean;
  wlReward: boolean;
  tradable: boolean;
  firstOwner: boolean;
  purchasePrice: number | null;
}

export type CardRow = CardInput & { id: string; purchasePrice: number | null };

const MAX_CARDS = 500;
const MAX_STYLE_LENGTH = 30;

export const inReserve = (card: { squadPosition: string }) => card.squadPosition === ReservedPrefix;
export const playerOfCard = ({ season, playerId }: CardInput) => ({ season, id: playerId });

/**
 * Fills the gaps of an input with defaults. Flags may come as 0 or 1 from the database: a stored
 * `tradable` of 0 isn't nullish, so it stays false, while a missing one becomes true. The new id
 * and the null price suit a new card; `storedCards` puts the stored ones back.
 */
export function cardOf(player: Player, input: Partial<CardInput> & { squadPosition: string }): Card {
  return {
    id: newId(),
    player,
    position: input.position ?? player.position,
    squadPosition: input.squadPosition,
    chemistryStyle: input.chemistryStyle || 'basic',
    loyalty: Boolean(input.loyalty),
    wlReward: Boolean(input.wlReward),
    tradable: Boolean(input.tradable ?? true),
    firstOwner: Boolean(input.firstOwner),
    purchasePrice: null,
  };
}

/**
 * Returns the line-up in a request, and refuses an invalid one. Cards in the reserve are skipped: a request
 * can't change the reserve of a fantasy squad, and a copy doesn't include it.
 */
export function placedCards(db: Database, args: WithCards): Card[] {
  // A missing list gives an empty line-up, and null entries are dropped before the limit is
  // checked.
  const inputs = (args.cards ?? []).filter((input) => input !== null && !inReserve(input)) as CardInput[];
  if (inputs.length > MAX_CARDS) refuse('A squad cannot hold that many cards.');
  for (const input of inputs) {
    if (!isPosition(input.position)) refuse('There is no such position.');
    refuseIfLonger(input.chemistryStyle, MAX_STYLE_LENGTH);
  }
  const cards = withPlayers(db, inputs);
  requireValidLineUp(cards);
  return cards;
}

/**
 * Cards in the reserve are exempt from these checks: they share one `squadPosition`, and may
 * repeat a player of the line-up.
 */
export function requireValidLineUp(cards: Card[]): void {
  const placed = cards.filter((card) => !inReserve(card));
  // Three placed cards with the slots A, A and B give a set of 2 keys, and 2 is not 3, so one is a
  // duplicate.
  const isUnique = (keyOf: (card: Card) => string) => new Set(placed.map(keyOf)).size === placed.length;
  if (!placed.every((card) => squadSlots.includes(card.squadPosition))) refuse('There is no such slot.');
  if (!isUnique((card) => card.squadPosition)) refuse('That slot is taken.');
  if (!isUnique((card) => playerKey(card.player))) refuse('The squad already has this player.');
}

export function storedCards(db: Database, squadId: string): Card[] {
  const rows = db.all<CardRow>('SELECT * FROM squad_cards WHERE squadId = :squadId ORDER BY rowid', {
    squadId,
  });
  // `withPlayers` keeps the order and number of its inputs, so the index leads back to the row.
  // Without this step, a card would get a new id whenever it is read.
  return withPlayers(db, rows).map((card, index) => {
    const { id, purchasePrice } = rows[index]!;
    return { ...card, id, purchasePrice };
  });
}

/**
 * The order of the array becomes the order of `rowid`, by which `storedCards` sorts.
 */
export function replaceCards(db: Database, squadId: string, cards: Card[]): void {
  db.run('DELETE FROM squad_cards WHERE squadId = :squadId', { squadId });
  for (const { player, ...card } of cards) {
    db.insert('squad_cards', { ...card, squadId, season: player.season, playerId: player.id });
  }
}

/**
 * Looks up the players in one call. The map makes the order of its result irrelevant, and lets
 * several cards share a player.
 */
function withPlayers(db: Database, inputs: CardInput[]): Card[] {
  const keys = inputs.map((input) => playerKey(playerOfCard(input)));
  const players = new Map(playersByKeys(db, JSON.stringify(keys)).map((player) => [player.key, player]));
  return inputs.map((input, index) =>
    cardOf(players.get(keys[index]!) ?? refuse('There is no such player.'), input),
  );
}
