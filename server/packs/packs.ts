/*
 * Grants packs to a user or a squad and turns a pack into cards. openPack first deletes the pack's
 * row, then collects the extra player, if there is one, and the random draws that packKinds lists
 * for the kind. Players already collected are left out of later draws, so a draw can't repeat
 * them.
 */
import { currentSeason } from '../../app/game/seasons.ts';
import type { Database } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { refuse } from '../graph/errors.ts';
import { findPlayer, readPlayers, type Player } from '../players/players.ts';
import { packKinds, type PackKind } from './packKinds.ts';

/**
 * Exactly one of the two ids is set; the null alternative lets both be read from either shape.
 */
export type Holder = { userId: string; squadId?: null } | { squadId: string; userId?: null };

export interface PackRow {
  id: string;
  kind: PackKind;
  extraPlayerId?: string | null;
}

export function grantPack(
  db: Database,
  { userId, squadId }: Holder,
  kind: PackKind,
  more?: Partial<PackRow>,
): void {
  db.insert('packs', { id: newId(), kind, userId, squadId, ...more });
}

/**
 * Removes the pack from its holder and returns its cards, best first. Returns none if the pack was already
 * opened.
 */
export function openPack(db: Database, { userId, squadId }: Holder, id: string): Player[] {
  if (!db.get('SELECT id FROM packs WHERE id = :id', { id })) return [];
  // IS treats two NULLs as equal, which = doesn't, so the unused holder column is compared too.
  const pack =
    db.get<PackRow>(
      'DELETE FROM packs WHERE id = :id AND userId IS :userId AND squadId IS :squadId RETURNING *',
      {
        id,
        userId,
        squadId,
      },
    ) ?? refuse('You do not have that pack.');

  const extra = pack.extraPlayerId
    ? findPlayer(db, { season: currentSeason, id: pack.extraPlayerId })
    : undefined;
  const players = extra ? [extra] : [];
  for (const { count, ratings, version } of packKinds[pack.kind].draws) {
    // Gives fewer cards than count if too few players match. Without a version, coalesce compares
    // the column with itself.
    const drawn = readPlayers(
      db,
      `SELECT * FROM players WHERE rowid IN (
         SELECT rowid FROM players
         WHERE season = :currentSeason AND rating BETWEEN :lowest AND :highest AND worth > 0
           AND version = coalesce(:version, version) AND id NOT IN (SELECT value FROM json_each(:taken))
         ORDER BY random() LIMIT :count
       )`,
      {
        currentSeason,
        lowest: ratings[0],
        highest: ratings[1],
        version,
        count,
        taken: JSON.stringify(players.map((player) => player.id)),
      },
    );
    players.push(...drawn);
  }
  if (players.length === 0) refuse('There are no cards for this pack yet.');
  // openUserPack relies on this order to return the best card.
  return players.sort((a, b) => b.rating - a.rating || b.worth - a.worth);
}
