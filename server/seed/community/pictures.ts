/*
 * Turns players and squads from the database into the pictures and words of a post. A player
 * becomes a scene card, cards make up a scene, and storing the scene gives the addresses and size
 * that a post needs. The same players, in the same order, also supply the values for the
 * placeholders in its text, so the words match what the picture shows.
 */
import { clubById } from '../../../app/game/tables.ts';
import type { Database } from '../../base/Database.ts';
import { gameDesign } from '../../designs/designs.ts';
import type { PostArgs } from '../../feed/postMutations.ts';
import type { Picture } from '../../pictures/pictureUrls.ts';
import type { Scene, SceneCard } from '../../pictures/scenes/Scene.ts';
import { addScene } from '../../pictures/scenes/storedScenes.ts';
import { readPlayers, type Player } from '../../players/players.ts';
import type { Words } from './wording.ts';

export interface SquadToShow {
  id: string;
  authorId: string;
  name: string;
  formation: string;
  updated: number;
  copiesCount: number;
}

const fieldStats = ['pace', 'shooting', 'passing', 'dribbling', 'defending', 'physical'];
/**
 * Matches `fieldStats` in length, so a keeper's card fills the same six places. The order is the
 * order on the card.
 */
const keeperStats = ['gkdiving', 'gkhandling', 'gkkicking', 'gkreflexes', 'speed', 'gkpositioning'];

/**
 * Relies on a design existing for the player's season and version, since the lookup is not
 * checked. A missing attribute would turn into NaN.
 */
export function sceneCard(player: Player): SceneCard {
  const { shortname, rating, position, nation, league, club, season, avatar, attributes } = player;
  return {
    name: shortname,
    stats: (position === 'GK' ? keeperStats : fieldStats).map((stat) => Number(attributes[stat])),
    image: gameDesign(season, player.version)!.image,
    rating,
    position,
    nation,
    league,
    club,
    season,
    avatar,
  };
}

export function asPostPicture({ url, thumbUrl, width, height }: Picture): PostArgs {
  return { contentUrl: url, thumbUrl, width, height };
}

export function pictureOf(db: Database, scene: Scene): PostArgs {
  return asPostPicture(addScene(db, scene));
}

export function startersOf(db: Database, squad: SquadToShow): Player[] {
  // Cards are joined on season and id together. The number after 'pos' is compared as an integer,
  // because as text pos10 would sort between pos1 and pos2.
  return readPlayers(
    db,
    `SELECT players.* FROM squad_cards cards JOIN players ON players.season = cards.season AND players.id = playerId
     WHERE squadId = :id AND squadPosition LIKE 'pos%' ORDER BY CAST(substr(squadPosition, 4) AS INTEGER)`,
    { id: squad.id },
  );
}

export function lineupScene({ name, formation }: SquadToShow, starters: Player[]): Scene {
  return { kind: 'lineup', title: name, formation, cards: starters.map(sceneCard) };
}

/** The values for a text's placeholders, from the players in its picture. */
export function wordsAbout([a, b, c]: Player[]): Words {
  // With fewer than three players the later names stay undefined, so a text may only use
  // placeholders its picture can fill. A club that is not in the table becomes “the old guard”,
  // which still reads well in “The pride of {club}”.
  return {
    a: a?.shortname,
    b: b?.shortname,
    c: c?.shortname,
    rating: a?.rating,
    position: a?.position,
    season: a?.season,
    club: clubById(a?.club)?.club_name ?? 'the old guard',
  };
}
