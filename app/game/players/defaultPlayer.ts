/*
 * Builds a full player record from a name and optional nation and club ids, so that code made for
 * players of the API also works with a card made on the device. Numbers are filled in bulk:
 * detailed stats, latest prices and counts get 0, the rating and the six face stats 90. A call
 * creates its own nested objects and lists, so changing one record leaves the others as they were.
 */
import type { PlayerDetails } from '../../api/generated/playerFragments.ts';
import { CardGeneration } from '../enums.ts';

/**
 * Gives one value to a list of names: each(['pace'], 90) returns { pace: 90 }. The cast restores
 * the literal names, which Object.fromEntries loses; without it the compiler could not see that
 * the record has these fields.
 */
function each<Name extends string>(names: readonly Name[], value: number) {
  return Object.fromEntries(names.map((name) => [name, value])) as Record<Name, number>;
}

// prettier-ignore
const zeroFields = [
  'gkdiving', 'gkhandling', 'gkkicking', 'gkreflexes', 'speed', 'gkpositioning',
  'acceleration', 'sprintspeed', 'positioning', 'finishing', 'shotpower', 'longshotsaccuracy', 'volleys',
  'penalties', 'vision', 'crossing', 'freekickaccuracy', 'shortpassing', 'longpassing', 'curve', 'agility',
  'balance', 'reactions', 'ballcontrol', 'dribblingStat', 'composure', 'interceptions', 'headingaccuracy',
  'marking', 'standingtackle', 'slidingtackle', 'jumping', 'stamina', 'strength', 'aggression',
  'height', 'weight', 'latestXboxPrice', 'latestPsPrice', 'latestPcPrice',
  'commentsCount', 'likesCount', 'postsCount',
] as const;

/**
 * A function, not a constant, so that two date fields never share an object.
 */
const noDate = () => ({ __typename: '_Neo4jDateTime' as const, formatted: '' });
/**
 * The history has one entry of 0 instead of none, so reading its first price finds an object.
 */
const noPrices = () => [{ value: 0, timestamp: noDate() }];

/**
 * The intersection keeps the generated fields of the version and adds the two about likes.
 */
export interface DefaultPlayer extends PlayerDetails {
  playerVersion: PlayerDetails['playerVersion'] & { likesCount: number; meLikes: boolean };
  xboxPrice: ReturnType<typeof noPrices>;
  psPrice: ReturnType<typeof noPrices>;
  pcPrice: ReturnType<typeof noPrices>;
  canBeReward: boolean;
  updated: ReturnType<typeof noDate>;
}

/** A complete player record with neutral values, for cards made on the device. */
export function makeDefaultPlayer(name: string, nation = '1', club = '1'): DefaultPlayer {
  // The spreads come first, so a field written out below wins over the same name in a spread. Note
  // that `dribbling` is a face stat and starts at 90, while `dribblingStat` is a detailed one and
  // starts at 0.
  return {
    __typename: 'Player',
    ...each(zeroFields, 0),
    ...each(['rating', 'pace', 'shooting', 'passing', 'dribbling', 'defending', 'physical'], 90),
    id: '',
    globalId: '',
    name,
    fullname: name,
    shortname: name,
    avatar: '',
    thumbAvatar: '',
    imageWidth: 100,
    imageHeight: 100,
    season: '24',
    version: 'gold_rare',
    playerVersion: {
      __typename: 'PlayerVersion',
      id: 'default',
      name: 'Default',
      image: 'default',
      season: '24',
      startColor: 'red',
      centerColor: null,
      endColor: 'blue',
      barColor: 'black',
      barActive: false,
      textColor: 'white',
      linesColor: null,
      topTextColor: null,
      tinyCardTextColor: null,
      tinyCardTopTextColor: null,
      generation: CardGeneration.EAFC,
      custom: false,
      access: null,
      likesCount: 0,
      meLikes: false,
    },
    rewardVersion: null,
    owner: null,
    position: 'ST',
    altPositions: [],
    playstyles: [],
    playstylePlus: null,
    playstylePlusList: [],
    skillsMoves: 5,
    weakFoot: 5,
    rightFoot: true,
    attWr: '',
    defWr: '',
    nation,
    club,
    league: '1',
    clubDetails: { __typename: 'Club', name: '' },
    leagueDetails: { __typename: 'League', name: '' },
    xboxPrice: noPrices(),
    psPrice: noPrices(),
    pcPrice: noPrices(),
    untradeable: false,
    canBeReward: false,
    updated: noDate(),
    addedOn: noDate(),
    comments: [],
    friendLikes: [],
    topUserLikes: [],
    meLikes: false,
  };
}
