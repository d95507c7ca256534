import type { SqlValues } from '../base/Database.ts';
import { refuse } from '../graph/errors.ts';

type Value = string | number | string[];

export type PlayerFilter = {
  AND?: PlayerFilter[] | null;
  OR?: PlayerFilter[] | null;
  altPositions_some?: { id_in: string[] } | null;
} & { [Key in keyof typeof comparisons]?: Value | null };

export type PlayerOrdering = keyof typeof orderings;

/** AND and OR groups count too. */
const MAX_CONDITIONS = 40;

const ONE_OF = 'IN (SELECT value FROM json_each(?))';

// `likely` makes SQLite page through the index of the sort order. Otherwise it would read and sort the whole
// range.
const comparisons = {
  season: 'season = ?',
  id_in: `id ${ONE_OF}`,
  position_in: `position ${ONE_OF}`,
  nation_in: `nation ${ONE_OF}`,
  league_in: `league ${ONE_OF}`,
  club_in: `club ${ONE_OF}`,
  version_in: `coalesce(customDesignId, version) ${ONE_OF}`,
  rating_gte: 'likely(rating >= ?)',
  rating_lte: 'likely(rating <= ?)',
  latestPsPrice_gte: 'likely(latestPsPrice >= ?)',
  latestPsPrice_lte: 'likely(latestPsPrice <= ?)',
  latestPcPrice_gte: 'likely(latestPcPrice >= ?)',
  latestPcPrice_lte: 'likely(latestPcPrice <= ?)',
  latestXboxPrice_gte: 'likely(latestXboxPrice >= ?)',
  latestXboxPrice_lte: 'likely(latestXboxPrice <= ?)',
};

const hasAltPosition = `EXISTS (SELECT 1 FROM json_each(altPositions) AS alt WHERE alt.value ->> 'id' ${ONE_OF})`;

// Each ordering needs an index in `tables.sql`, except for the name, which only breaks ties. Cards without a
// price come last in both directions. The indexes use the same `nullif` expressions.
const orderings = {
  addedOn_desc: 'addedOn DESC',
  rating_asc: 'rating',
  rating_desc: 'rating DESC',
  nameLowercase_desc: 'searchName DESC',
  nodeRank_desc: 'nodeRank DESC',
  popularity_desc: 'popularity DESC',
  latestPsPrice_asc: 'nullif(latestPsPrice, 0) NULLS LAST',
  latestPsPrice_desc: 'nullif(latestPsPrice, 0) DESC',
  latestPcPrice_asc: 'nullif(latestPcPrice, 0) NULLS LAST',
  latestPcPrice_desc: 'nullif(latestPcPrice, 0) DESC',
  latestXboxPrice_asc: 'nullif(latestXboxPrice, 0) NULLS LAST',
  latestXboxPrice_desc: 'nullif(latestXboxPrice, 0) DESC',
};

/**
 * Returns the condition for `WHERE`. Its SQL comes only from the tables above, and the client's input is in
 * `values`.
 */
export function filterSql(filter: PlayerFilter): { condition: string; values: SqlValues } {
  const values: SqlValues = {};
  let conditions = 0;

  function countOne(): void {
    if (++conditions > MAX_CONDITIONS) refuse('That filter has too many conditions.');
  }

  function bound(sql: string, value: Value): string {
    countOne();
    const name = `value${Object.keys(values).length}`;
    values[name] = Array.isArray(value) ? JSON.stringify(value) : value;
    return sql.replace('?', `:${name}`);
  }

  function conditionOf({ AND, OR, altPositions_some, ...plain }: PlayerFilter): string {
    countOne();
    const parts = (AND ?? []).map(conditionOf);
    if (OR) parts.push(`(${OR.map(conditionOf).join(' OR ') || 'FALSE'})`);
    if (altPositions_some) parts.push(bound(hasAltPosition, altPositions_some.id_in));
    for (const [key, sql] of Object.entries(comparisons)) {
      const value = plain[key as keyof typeof comparisons];
      if (value != null) parts.push(bound(sql, value));
    }
    return `(${parts.join(' AND ') || 'TRUE'})`;
  }

  return { condition: conditionOf(filter), values };
}

/**
 * Returns the sort order. It ends with the key, so that equal cards don't change their order between pages.
 */
export function orderSql(orderBy: (PlayerOrdering | null)[]): string {
  const columns = new Set(orderBy.flatMap((ordering) => (ordering ? orderings[ordering] : [])));
  return [...columns, 'season', 'id'].join(', ');
}
