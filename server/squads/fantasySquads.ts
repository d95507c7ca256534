import { cardOwnerPredicate, isStarter, marketPrice } from '../../app/game/tables.ts';
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import type { Resolvers } from '../graph/Context.ts';
import { refuse, refuseUnlessUpTo } from '../graph/refusal.ts';
import { requireRight } from '../graph/rights.ts';
import { playerKey } from '../players/players.ts';
import { currentSeason } from '../players/seasons.ts';
import { callingUser } from '../users/users.ts';
import { cardsFrom, inReserve, storedCards, type Card, type CardInput } from './squadCards.ts';
import { addSquad, edited, findSquad, ownFantasySquad, saveSquad, type LineUp } from './squads.ts';

interface FantasySave extends LineUp {
  cards?: (CardInput | null)[] | null;
  coinsLeft?: number | null;
  currentPrice?: number | null;
}

const platforms = ['ps', 'xbox', 'pc', 'st'];

/** Leaves room for sales and rewards: a sum beyond 32 bits could not be answered any more. */
const largestSum = 1_000_000_000;

/**
 * What each card was paid with is the server's knowledge, not the request's: a card that the squad already
 * owned stays as it was, and any other starter is bought at today's price.
 */
function withOwnership(cards: Card[], before: Card[], platform: string): Card[] {
  const unclaimed = new Set(before.filter(cardOwnerPredicate));
  return cards.map((card) => {
    const samePlayer = [...unclaimed].filter((old) => playerKey(old.player) === playerKey(card.player));
    // A player may be in the line-up and, from a pack, in the reserve too: each keeps his own history.
    const owned =
      samePlayer.find((old) => inReserve(old) === inReserve(card)) ??
      samePlayer.find((old) => old.firstOwner && card.firstOwner);
    if (!owned)
      return {
        ...card,
        firstOwner: false,
        purchasePrice: isStarter(card) ? marketPrice(card.player, platform) : null,
      };
    unclaimed.delete(owned);
    return { ...card, id: owned.id, firstOwner: owned.firstOwner, purchasePrice: owned.purchasePrice };
  });
}

/** The two sums that the app works out and the server takes as sent. */
function keepSums(db: Database, id: string, { coinsLeft, currentPrice }: FantasySave) {
  if ((coinsLeft ?? 0) < 0) refuse('The squad does not have enough coins.');
  refuseUnlessUpTo(coinsLeft, largestSum, 'The coins left');
  refuseUnlessUpTo(currentPrice, largestSum, 'The price');
  db.run(
    `UPDATE squads SET coinsLeft = coalesce(:coinsLeft, coinsLeft), currentPrice = coalesce(:currentPrice, currentPrice)
     WHERE id = :id`,
    { id, coinsLeft, currentPrice },
  );
  return findSquad(db, id);
}

function runningSquadsOf(db: Database, authorId: string): number {
  return db.get<{ count: number }>(
    `SELECT count(*) AS count FROM squads WHERE authorId = :authorId AND fantasy = 1 AND EXISTS (
       SELECT 1 FROM squad_cards INDEXED BY squad_cards_by_squad
       WHERE squadId = squads.id AND season = :currentSeason AND squadPosition LIKE 'pos%'
     )`,
    { authorId, currentSeason },
  )!.count;
}

export const fantasySquadResolvers = {
  Mutation: {
    createFantasySquadV2(
      _,
      args: FantasySave & { platform?: string | null; boostsLeft?: number | null },
      context,
    ) {
      const { db, clock, services } = context;
      const { maxFantasySquads, initialCoins, initialBoosts } = services.settings.current();
      requireRight(context, 'fantasySquad');
      const authorId = callingUser(context).id;
      if (runningSquadsOf(db, authorId) >= 2 * maxFantasySquads)
        refuse('You cannot run more fantasy squads.');
      const platform = args.platform || 'ps';
      if (!platforms.includes(platform)) refuse('There is no such platform.');

      const id = newId();
      const cards = withOwnership(cardsFrom(db, args.cards), [], platform);
      const boostsLeft = Math.max(Math.min(args.boostsLeft ?? initialBoosts, initialBoosts), 0);
      const budget = { platform, coinsLeft: initialCoins, boostsLeft };
      addSquad(db, { ...args, id, authorId, newChemistry: true }, cards, clock.now(), budget);
      return keepSums(db, id, args);
    },

    editFantasySquadV2(_, args: FantasySave & { squadId: string; boostsUsed?: number | null }, context) {
      const { db, clock } = context;
      const squad = ownFantasySquad(context, args.squadId);
      const boostsUsed = args.boostsUsed ?? 0;
      if (boostsUsed < 0 || boostsUsed > squad.boostsLeft)
        refuse('The squad does not have that many boosts.');
      const cards = withOwnership(cardsFrom(db, args.cards), storedCards(db, squad.id), squad.platform);
      saveSquad(db, edited(squad, args), cards, clock.now());
      db.run('UPDATE squads SET boostsLeft = boostsLeft - :boostsUsed WHERE id = :id', {
        id: squad.id,
        boostsUsed,
      });
      return keepSums(db, squad.id, args);
    },
  },
} satisfies Resolvers;
