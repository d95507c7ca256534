/*
 * Connects packs and rewards to the GraphQL schema: fields of users and squads list them, and
 * mutations open or redeem them. The mutations settle whose pack or reward it is and leave the
 * work to openPack and redeem. Cards from a squad's pack join that squad through changeCards,
 * while those from a user's pack become the user's own through giveCard.
 */
import { ReservedPrefix } from '../../app/game/enums.ts';
import { loadMany } from '../graph/batching.ts';
import type { Context, Resolver, Resolvers } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { page, type PageArgs } from '../graph/paging.ts';
import { giveCard } from '../players/ownCards.ts';
import { findPlayer } from '../players/players.ts';
import { changeCards } from '../squads/reserve.ts';
import { cardOf } from '../squads/squadCards.ts';
import { ownFantasySquad, type SquadRow } from '../squads/squads.ts';
import { packKinds } from './packKinds.ts';
import { openPack, type PackRow } from './packs.ts';
import { packKindsOf, redeem, type RewardRow } from './rewards.ts';

type ListField = Resolver<{ id: string }, unknown, unknown[]>;

/**
 * Loads the lists of many holders with one query; the key column tells which holder a row belongs
 * to. The table and column names go straight into the SQL, so their types allow just these
 * literals, while the ids are bound as a parameter.
 */
const itemsOfHolder = (table: 'packs' | 'rewards', holder: 'userId' | 'squadId'): ListField =>
  loadMany(
    ({ id }) => id,
    (ids, { db }) =>
      db.all(
        `SELECT ${holder} AS key, * FROM ${table} WHERE ${holder} IN (SELECT value FROM json_each(:ids)) ORDER BY rowid`,
        { ids },
      ),
  );

/**
 * Others get an empty list, not an error, so a query for somebody else's profile still succeeds.
 */
const onlyForOwner = (field: ListField) => (user: { id: string }, args: unknown, context: Context) =>
  user.id === context.caller.id ? field(user, args, context) : [];

const onlyForFantasySquads = (field: ListField) => (squad: SquadRow, args: unknown, context: Context) =>
  squad.fantasy ? field(squad, args, context) : null;

const findReward = ({ db }: Context, id: string) =>
  db.get<RewardRow>('SELECT * FROM rewards WHERE id = :id', { id });
const refuseReward = () => refuse('You do not have that reward.');

export const packResolvers = {
  Pack: {
    name: (pack: PackRow) => packKinds[pack.kind].name,
    description: (pack: PackRow) => packKinds[pack.kind].description,
    image: (pack: PackRow) => pack.kind,
  },
  Reward: {
    // These packs have no rows yet, so they get ids made from the reward's: two icon packs in the
    // reward "gift" become gift-0 and gift-1.
    packs: (reward: RewardRow) =>
      packKindsOf(reward).map((kind, index) => ({ id: `${reward.id}-${index}`, kind })),
  },
  User: {
    packs: onlyForOwner(itemsOfHolder('packs', 'userId')),
    rewards: onlyForOwner(itemsOfHolder('rewards', 'userId')),
  },
  Squad: {
    packs: onlyForFantasySquads(itemsOfHolder('packs', 'squadId')),
    rewards: onlyForFantasySquads(itemsOfHolder('rewards', 'squadId')),
  },
  Query: {
    squadPacks: (_, args: PageArgs & { squadId: string }, { db }) =>
      db.all('SELECT * FROM packs WHERE squadId = :squadId ORDER BY rowid LIMIT :limit OFFSET :offset', {
        squadId: args.squadId,
        ...page(args),
      }),
  },
  Mutation: {
    // An already opened pack gives no cards, so the squad keeps the cards it had.
    openPack: (_, { packId, squadId }: { packId: string; squadId: string }, context) =>
      changeCards(context, squadId, (cards) => [
        ...cards,
        ...openPack(context.db, { squadId }, packId).map((player) =>
          cardOf(player, { squadPosition: ReservedPrefix, firstOwner: true }),
        ),
      ]),

    openUserPack(_, { packId }: { packId: string }, { db, caller, clock }) {
      const now = clock.now();
      // openPack sorts best first, and map gives the user all the cards before the first one is
      // picked out.
      const [best] = openPack(db, { userId: caller.id }, packId).map((player) =>
        giveCard(db, caller.id, player, now),
      );
      return best ? findPlayer(db, best) : null;
    },

    redeemReward(_, { rewardId }: { rewardId: string }, context) {
      const reward = findReward(context, rewardId);
      if (!reward) return null;
      if (!reward.squadId) return refuseReward();
      // Must come before redeem, which doesn't look at who is asking.
      ownFantasySquad(context, reward.squadId);
      return redeem(context.db, reward);
    },

    redeemUserReward(_, { rewardId }: { rewardId: string }, context) {
      const reward = findReward(context, rewardId);
      if (!reward) return null;
      return reward.userId === context.caller.id ? redeem(context.db, reward) : refuseReward();
    },
  },
} satisfies Resolvers;
