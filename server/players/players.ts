import type { Database, SqlValues } from '../base/Database.ts';
import { searchKey } from '../base/textSearch.ts';
import { dayNumber, latestPrices } from './market.ts';
import { indexName } from './nameIndex.ts';

/** Stats, playstyles and traits. The keys are the names of the GraphQL fields. */
export interface Attributes {
  playstylePlusList: string[];
  [field: string]: number | string | boolean | string[] | null;
}

export interface NewPlayer {
  season: string;
  id: string;
  globalId: string;
  ownerId?: string | null;
  fullname: string;
  name: string;
  shortname: string;
  version: string;
  position: string;
  altPositions: { id: string }[];
  rating: number;
  nation: string;
  league: string;
  club: string;
  avatar: string | null;
  thumbAvatar: string | null;
  imageWidth: number | null;
  imageHeight: number | null;
  attributes: Attributes;
  addedOn: number;
  worth: number;
  popularity: number;
}

export interface Player extends NewPlayer {
  customDesignId: string | null;
  paidDesignChanges: number;
  latestPsPrice: number;
  latestPcPrice: number;
  latestXboxPrice: number;
}

export interface PlayerKey {
  season: string;
  id: string;
}

type PlayerRow = Omit<Player, 'altPositions' | 'attributes'> & { altPositions: string; attributes: string };

export function addPlayer(db: Database, player: NewPlayer, now: number): void {
  db.insert('players', {
    season: player.season,
    id: player.id,
    globalId: player.globalId,
    ownerId: player.ownerId,
    fullname: player.fullname,
    name: player.name,
    shortname: player.shortname,
    searchName: searchKey(player.name),
    searchFullname: searchKey(player.fullname),
    version: player.version,
    position: player.position,
    altPositions: JSON.stringify(player.altPositions),
    rating: player.rating,
    nation: player.nation,
    league: player.league,
    club: player.club,
    avatar: player.avatar,
    thumbAvatar: player.thumbAvatar,
    imageWidth: player.imageWidth,
    imageHeight: player.imageHeight,
    attributes: JSON.stringify(player.attributes),
    addedOn: player.addedOn,
    worth: player.worth,
    popularity: player.popularity,
    ...latestPrices(player, dayNumber(now)),
  });
  indexName(db, player);
}

/** `sql` must select all columns of `players`. */
export function readPlayers<More = unknown>(db: Database, sql: string, values: SqlValues): (Player & More)[] {
  return db.all<PlayerRow & More>(sql, values).map((row) => {
    const attributes: Attributes = JSON.parse(row.attributes);
    const altPositions: Player['altPositions'] = JSON.parse(row.altPositions);
    // Changes the row in place, because copying its ninety fields would take as long as reading them.
    return Object.assign(row, attributes, { attributes, altPositions });
  });
}

export function findPlayer(db: Database, { season, id }: PlayerKey): Player | undefined {
  return readPlayers(db, 'SELECT * FROM players WHERE season = :season AND id = :id', { season, id })[0];
}

export const playerKey = ({ season, id }: PlayerKey) => JSON.stringify([season, id]);

/** `keys` is a JSON list of `playerKey`s. */
export function playersByKeys(db: Database, keys: string) {
  return readPlayers<{ key: string }>(
    db,
    `SELECT wanted.value AS key, players.* FROM json_each(:keys) AS wanted
     CROSS JOIN players ON players.season = wanted.value ->> 0 AND players.id = wanted.value ->> 1`,
    { keys },
  );
}
