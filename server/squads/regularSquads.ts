/*
 * Resolves the mutations that create, edit, copy and delete squads. The cards of a request pass
 * through `placedCards`, which refuses an invalid line-up before a row is written. After saving,
 * the squad is read back, so the response has the totals and prices computed on the way.
 */
import { notify } from '../activity/notify.ts';
import { newId } from '../base/newId.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { deleteOwn } from '../users/deleteOwn.ts';
import { callingUser } from '../users/users.ts';
import { placedCards, type WithCards } from './squadCards.ts';
import {
  addSquad,
  edited,
  findSquad,
  ownSquad,
  saveSquad,
  withoutTotals,
  type LineUp,
  type Squad,
} from './squads.ts';

/**
 * The new id and the caller's id are spread last, so a copy can't keep those of its source.
 */
function addForCaller(context: Context, squad: Omit<Squad, 'id' | 'authorId'>, input: WithCards) {
  const id = newId();
  const authorId = callingUser(context).id;
  addSquad(context.db, { ...squad, id, authorId }, placedCards(context.db, input), context.clock.now());
  return findSquad(context.db, id);
}

export const regularSquadResolvers = {
  Mutation: {
    // A missing or null `newChemistry` counts as true, and false stays false. Later edits keep the
    // stored value.
    createSquadV4: (_, args: LineUp & WithCards & { newChemistry?: boolean | null }, context) =>
      addForCaller(context, { ...args, newChemistry: args.newChemistry ?? true }, args),

    editSquadV3(_, args: LineUp & WithCards & { squadId: string }, context) {
      const squad = ownSquad(context, args.squadId);
      // This mutation charges no coins, so it would fill a fantasy squad for free.
      if (squad.fantasy) refuse('The cards of a fantasy squad have to be paid for.');
      saveSquad(context.db, edited(squad, args), placedCards(context.db, args), context.clock.now());
      return findSquad(context.db, squad.id);
    },

    copySquadV3(_, args: WithCards & { squadId: string }, context) {
      const { db, caller } = context;
      const source = findSquad(db, args.squadId) ?? refuse('There is no such squad.', 'GONE');
      // The cards come from the request, not from the source's rows, so the totals have to be
      // computed again.
      const copy = addForCaller(context, withoutTotals(source), args);
      if (source.authorId !== caller.id) {
        // Copying one's own squad neither raises the count nor sends a notification.
        db.run('UPDATE squads SET copiesCount = copiesCount + 1 WHERE id = :id', { id: source.id });
        notify(context, { to: source.authorId, action: 'copySquad', squadId: source.id, text: source.name });
      }
      return copy;
    },

    deleteSquad(_, { squadId }: { squadId: string }, context) {
      deleteOwn(context, 'squads', squadId);
      return squadId;
    },
  },
} satisfies Resolvers;
