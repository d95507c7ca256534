/*
 * Resolves the fields of squads and cards that depend on other rows or on the caller. Authors,
 * players and cards go through the batching helpers, so a list of squads can load them together.
 */
import { loadMany, rowsById } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { pageOf, type PageArgs } from '../graph/paging.ts';
import { playerBy } from '../players/playerFields.ts';
import { userBy } from '../users/userFields.ts';
import { playerOfCard, type CardRow } from './squadCards.ts';
import type { SquadRow } from './squads.ts';

interface CardsArgs extends PageArgs {
  orderBy?: string[] | null;
  filter?: { squadPosition_starts_with?: string | null } | null;
}

export const squadBy = rowsById<SquadRow>('squads');

const cards = loadMany(
  (squad: SquadRow) => squad.id,
  (ids, { db }, args: CardsArgs) => {
    // The text of `orderBy` doesn't reach the SQL: a list with an entry means by price, and cards
    // without a price then come last.
    const rows = db.all<CardRow & { key: string }>(
      `SELECT squadId AS key, * FROM squad_cards
       WHERE squadId IN (SELECT value FROM json_each(:ids)) AND instr(squadPosition, :start) = 1
       ORDER BY ${args.orderBy?.length ? 'purchasePrice DESC, rowid' : 'rowid'}`,
      { ids, start: args.filter?.squadPosition_starts_with ?? '' },
    );
    // A LIMIT in the query would count the rows of several squads together, so the page is cut per
    // squad.
    return [...Map.groupBy(rows, (row) => row.key).values()].flatMap((ofSquad) => pageOf(ofSquad, args));
  },
);

export const squadFields = {
  Squad: {
    author: userBy((squad: SquadRow) => squad.authorId),
    mySquad: (squad: SquadRow, _, { caller }) => squad.authorId === caller.id,
    cards,
  },
  Card: { player: playerBy<CardRow>(playerOfCard) },
} satisfies Resolvers;
