import { canBeReward, clubById, isHeroCard, leagueById, REWARD_DESIGN } from '../../app/game/tables.ts';
import { designsByIds, gameDesign } from '../designs/designs.ts';
import { urlField } from '../graph/urlField.ts';
import { loadOne } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { userBy } from '../users/userFields.ts';
import { playerKey, playersByKeys, type Player, type PlayerKey } from './players.ts';

/** Returns the resolver of a field that holds the player with this key. */
export function playerBy<Row extends object>(keyOf: (row: Row) => PlayerKey | null | undefined) {
  return loadOne(
    (row: Row) => {
      const key = keyOf(row);
      return key && playerKey(key);
    },
    (keys, { db }) => playersByKeys(db, keys),
  );
}

const customDesignOf = loadOne(
  (player: Player) => player.customDesignId,
  (ids, { db }) => designsByIds(db, ids),
);

export const playerFields = {
  Player: {
    version: (player: Player) => player.customDesignId ?? player.version,
    playerVersion: (player: Player, args, context) =>
      customDesignOf(player, args, context) ?? gameDesign(player.season, player.version),
    rewardVersion: (player: Player) =>
      canBeReward(player) ? gameDesign(player.season, REWARD_DESIGN) : null,
    // The owner may have changed the card's position to one of the alternatives.
    altPositions: (player: Player) => player.altPositions.filter(({ id }) => id !== player.position),
    avatar: urlField('avatar'),
    thumbAvatar: urlField('thumbAvatar'),
    leagueDetails: (player: Player) => leagueById(player.league),
    clubDetails: (player: Player) => (isHeroCard(player) ? { club_name: 'Heroes' } : clubById(player.club)),
    owner: userBy((player: Player) => player.ownerId),
    untradeable: (player: Player) => player.worth === 0,
    playstylePlus: (player: Player) => player.attributes.playstylePlusList[0],
  },
  League: { name: (league: { league_name: string }) => league.league_name },
  Club: { name: (club: { club_name: string }) => club.club_name },
} satisfies Resolvers;
