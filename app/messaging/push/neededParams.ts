/*
 * Lists what each screen needs and reports what a given set of parameters lacks. The types derive
 * the screens that must have a row from the route types, so a new route with a required parameter
 * fails to compile until it is listed. At runtime the rows are looked up by screen name and each
 * path is followed into the parameters.
 */
import type { RouteParams, ScreenName } from '../../core/navigation/navigate';

/**
 * Keeps the keys that can't be left out: `{ id: string; name?: string }` gives `"id"`. An empty
 * object fits a `Pick` of an optional key, which rules that key out.
 */
type RequiredKey<Params> = {
  [Key in keyof Params & string]-?: object extends Pick<Params, Key> ? never : Key;
}[keyof Params & string];

/**
 * A screen whose parameters may be undefined opens without any, so it needs nothing.
 */
type NeededBy<Name extends ScreenName> = undefined extends RouteParams[Name]
  ? never
  : RequiredKey<RouteParams[Name]>;

/** Parameters, or fields of them such as "player.id". Every screen with a required parameter has a row. */
type NeededParams = {
  /**
   * Mapping a name to `never` drops it, so such a screen gets no row. The compiler checks that the
   * other rows exist and name required parameters, not that a row is complete.
   */
  [Name in ScreenName as [NeededBy<Name>] extends [never] ? never : Name]: readonly (
    NeededBy<Name> | `${NeededBy<Name>}.${string}`
  )[];
};

const pictures = ['image.path', 'thumbImage.path'] as const;

/** The parameters that a screen can't do without. Types check the app's own calls, but not a push. */
const neededParams: NeededParams = {
  tagFeed: ['tag'],
  userPosts: ['userId'],
  userLikesAndCommentsPosts: ['userId'],
  bestPlayerPosts: ['playerId', 'season'],
  recentPlayerPosts: ['playerId', 'season'],
  comments: ['postId'],
  playerComments: ['player.id', 'player.season'],
  squadComments: ['squadId'],
  createPost: pictures,
  shareSquadPost: [...pictures, 'squadId'],
  sharePlayerPost: [...pictures, 'playerId', 'season'],

  selectorList: ['type'],
  seasons: ['player.globalId'],
  playerDetails: ['id'],
  playerCompare: ['versions'],
  playerFeed: ['playerId', 'season'],
  featuresList: ['postId'],

  fantasyTransaction: ['initialSquad', 'currentPlayers', 'boostsIds'],
  shareSquad: ['squadId', 'cards', 'formation', 'connections'],
  reward: ['reward', 'squadId'],
  userReward: ['reward'],
  packsList: ['squadId'],
  pack: ['squadId'],
  cardQuiz: ['scoreBoost'],
  quizStore: ['option'],

  userByIdProfile: ['id', 'queryType'],
  userByNameProfile: ['username', 'queryType'],
  editProfile: ['profile'],
  achievementSelector: ['type'],
  followersList: ['id'],
  followingList: ['id'],
  likedList: ['id'],
  playerLikedList: ['id', 'season'],
  squadLikedList: ['id'],

  playerEditor: ['player'],
  imageGrid: ['items'],
  assetsGroup: ['groupId', 'name'],
  imageFilter: ['source'],
  textEditor: ['font'],
  playerImageEditor: ['player', 'newImagePath'],
  rarityEditor: ['player', 'imagePath'],
  rarityStore: ['player'],
  userCardsRarityStore: ['player'],
  sharingList: ['version', 'type'],
  templateSharingList: ['template', 'type'],
  imageEnhancement: ['imagePath', 'size'],
};

/**
 * A screen without a row finds nothing here and so passes with no missing parameters.
 */
const needs = new Map<string, readonly string[]>(Object.entries(neededParams));

/**
 * An empty string, 0 or false counts as present; undefined and null don't.
 */
function isMissing(params: object, path: string): boolean {
  let value: unknown = params;
  // For "player.id" this reads `player`, then `id`. If `player` is absent, the optional chaining
  // carries undefined to the end instead of throwing.
  for (const key of path.split('.')) value = (value as Record<string, unknown> | null | undefined)?.[key];
  return value === undefined || value === null;
}

/** Returns the parameters that a screen needs but `params` lacks. */
export const missingParams = (screen: string, params: object): string[] =>
  (needs.get(screen) ?? []).filter((path) => isMissing(params, path));
