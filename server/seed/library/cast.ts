/*
 * Chooses the players and the squad that the sample templates show. It sends the app's own queries
 * to the GraphQL schema within the process, so the documents get records of the shape that the app
 * works with. The chosen players are then read from the database again to make the cards for the
 * previews. A suitable squad and enough players must already be stored.
 */
import { addTypenameToDocument } from '@apollo/client/utilities';
import type { TypedDocumentNode } from '@apollo/client';
import { execute } from 'graphql';

import { PLAYER_SEARCH_V2 } from '../../../app/api/documents/players.ts';
import { SQUADS_DETAILS_QUERY } from '../../../app/api/documents/squads.ts';
import type { PlayerList } from '../../../app/api/generated/playerFragments.ts';
import type { SquadDetails } from '../../../app/api/generated/squadFragments.ts';
import { currentSeason, isHeroCard, isIconCard, squadPosition } from '../../../app/game/tables.ts';
import { buildSchema } from '../../graph/buildSchema.ts';
import type { Context } from '../../graph/Context.ts';
import type { SceneCard } from '../../pictures/scenes/Scene.ts';
import { findPlayer } from '../../players/players.ts';
import type { Services } from '../../Services.ts';
import { sceneCard } from '../community/pictures.ts';

/** The players in the templates: as the app's records for the documents, and as cards for the previews. */
export interface Cast {
  stars: PlayerList[];
  squad: SquadDetails;
  scene: { stars: SceneCard[]; formation: string; starters: SceneCard[] };
}

const STARS = 6;

/** Runs GraphQL queries like the app. Without an origin, URLs remain paths, as they are stored. */
function graphReader(services: Services) {
  const schema = buildSchema([]);
  const caller = { id: '', anonymous: true, verified: false };
  const contextValue: Context = { services, db: services.db, clock: services.clock, caller, origin: '' };

  return async <Data, Variables extends Record<string, unknown>>(
    document: TypedDocumentNode<Data, Variables>,
    variableValues: NoInfer<Variables>,
  ) => {
    // Apollo Client adds these type names to its queries as well, so the records have them as in
    // the app.
    const query = addTypenameToDocument(document);
    const { data, errors } = await execute({ schema, document: query, variableValues, contextValue });
    // A failing resolver doesn't make execute throw. Without this line, the seed would go on with
    // missing data.
    if (errors) throw errors[0];
    return data as Data;
  };
}

export async function findCast(services: Services): Promise<Cast> {
  const { db } = services;
  const query = graphReader(services);
  const toSceneCard = (player: PlayerList) => sceneCard(findPlayer(db, player)!);

  const { players } = await query(PLAYER_SEARCH_V2, {
    season: currentSeason,
    first: 60,
    orderBy: ['rating_desc'],
  });
  // Filtering comes before grouping, so a footballer whose best card doesn't fit can still appear
  // with a lower one.
  const fitting = players.filter(fitsAnyTemplate);
  // Groups and their members keep the order of the search, which is by falling rating. The first
  // card of a group is thus the footballer's best, and no footballer is a star twice.
  const byFootballer = Map.groupBy(fitting, (player) => player.globalId);
  const stars = [...byFootballer.values()].slice(0, STARS).map(([best]) => best!);

  // The id decides between squads with equal ratings, so that the choice is repeatable. The row is
  // passed on as the variables of the next query.
  const best = db.get<{ id: string }>(
    'SELECT id FROM squads WHERE newChemistry AND NOT fantasy ORDER BY rating DESC, id',
  )!;
  const squad = (await query(SQUADS_DETAILS_QUERY, best)).squad[0]!;
  // Looks a card up by its position, as the order of the squad's cards needn't be that of the
  // slots. A squad without a card in one of the eleven slots makes this throw.
  const starter = (slot: number) =>
    squad.cards.find((card) => card.squadPosition === squadPosition(slot))!.player;
  const starters = Array.from({ length: 11 }, (_, slot) => toSceneCard(starter(slot)));

  return { stars, squad, scene: { stars: stars.map(toSceneCard), formation: squad.formation, starters } };
}

function fitsAnyTemplate(player: PlayerList): boolean {
  // The check for null is needed because a card without a size has null for both, and these would
  // count as equal.
  const squareFace = player.imageWidth !== null && player.imageWidth === player.imageHeight;
  return squareFace && player.position !== 'GK' && !isIconCard(player) && !isHeroCard(player);
}
