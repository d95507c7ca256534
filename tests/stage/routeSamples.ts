import { SEND_POST_TO_USER } from '../../app/api/documents/chat.ts';
import { STORE_RARITY_QUERY } from '../../app/api/documents/designs.ts';
import { FANTASY_SQUADS_DETAILS_QUERY } from '../../app/api/documents/fantasySquads.ts';
import { USER_POSTS } from '../../app/api/documents/feed.ts';
import { STORE_TEMPLATES_QUERY } from '../../app/api/documents/library.ts';
import { PLAYER_VERSIONS_BY_ID_QUERY } from '../../app/api/documents/players.ts';
import { CURRENT_USER_PACKS_AND_REWARDS_QUERY, CURRENT_USER_QUERY } from '../../app/api/documents/users.ts';
import type { RouteParams, ScreenName } from '../../app/core/navigation/navigate.ts';
import { currentSeason } from '../../app/game/seasons.ts';
import { assetGroupIds, connectionsByName, formationByName } from '../../app/game/tables.ts';
import type { TestServer } from '../../server/testing/testServer.ts';

/** Routes that only contain other screens, and those that only signed-out users reach. */
type Unsampled =
  | 'domain'
  | `${string}Domain`
  | 'contentEditor'
  | 'playersListInternal'
  | 'onboarding'
  | 'signIn'
  | 'signUp'
  | 'forgotPassword'
  | 'setUsername';

export type RouteSamples = { [Name in Exclude<ScreenName, Unsampled>]: RouteParams[Name] };

/** Returns the picture of a seeded post and its thumbnail, as route parameters for a new post. */
export async function postPictures(server: TestServer) {
  const { id } = server.services.db.get<{ id: string }>(
    "SELECT authorId AS id FROM posts WHERE kind = 'post'",
  )!;
  const posts = (await server.signInAs(id).ask(USER_POSTS, { userId: id, first: 1, offset: 0 })).posts;
  const { url, thumbUrl } = posts[0]!.content!;
  const picture = (path: string, side: number) => ({ path, mime: 'image/png', width: side, height: side });
  return { image: picture(url!, 360), thumbImage: picture(thumbUrl!, 120) };
}

/** Returns a user of the seed data, and parameters with which they can open each route. */
export async function routeSamples(server: TestServer): Promise<{ userId: string; samples: RouteSamples }> {
  const first = <Row = { id: string }>(sql: string) => server.services.db.get<Row>(sql)!;
  const { id: fantasyId, userId } = first<{ id: string; userId: string }>(
    'SELECT squads.id, authorId AS userId FROM squads JOIN packs ON squadId = squads.id ORDER BY squads.id',
  );
  const other = first<{ id: string; username: string }>(
    `SELECT id, username FROM users WHERE id <> '${userId}' ORDER BY followersCount DESC`,
  );
  const postId = first("SELECT id FROM posts WHERE kind = 'post' ORDER BY commentsCount DESC").id;
  const squadId = first('SELECT id FROM squads WHERE NOT fantasy ORDER BY commentsCount DESC').id;
  const season = currentSeason;
  const playerId = first(`SELECT id FROM players WHERE season = '${season}' ORDER BY postsCount DESC`).id;
  const platform = 'ps';
  // Gives the chat with the other user a message.
  await server.signInAs(other.id).ask(SEND_POST_TO_USER, { userId, postId });

  const user = server.signInAs(userId);
  const fantasySquad = (await user.ask(FANTASY_SQUADS_DETAILS_QUERY, { id: fantasyId })).squad[0]!;
  const versions = (await user.ask(PLAYER_VERSIONS_BY_ID_QUERY, { playerId, season })).players;
  const player = versions[0]!;
  const { rewards } = (await user.ask(CURRENT_USER_PACKS_AND_REWARDS_QUERY, {})).user!;
  const reward = fantasySquad.rewards?.[0] ?? rewards[0]!;
  const profile = (await user.ask(CURRENT_USER_QUERY, {})).user!;
  const pictures = await postPictures(server);
  const template = (await user.ask(STORE_TEMPLATES_QUERY, { text: '' })).templates[0]!;
  const version = (await user.ask(STORE_RARITY_QUERY, { text: '', season })).versions[0]!;

  const samples: RouteSamples = {
    feed: undefined,
    tagFeed: { tag: first('SELECT text AS id FROM tags ORDER BY count DESC').id },
    userPosts: { userId: other.id, index: 0 },
    userLikesAndCommentsPosts: { userId: other.id, index: 0 },
    bestPlayerPosts: { playerId, season, index: 0 },
    recentPlayerPosts: { playerId, season, index: 0 },

    comments: { postId, header: 2 },
    playerComments: { player: { id: playerId, season } },
    squadComments: { squadId },

    createPost: pictures,
    shareSquadPost: { ...pictures, squadId, lineUp: '' },
    sharePlayerPost: { ...pictures, playerId, season },

    searchRoot: undefined,
    playersList: undefined,
    selectorList: { type: 'nation' },
    seasonSelector: undefined,
    seasons: { player },

    playerDetails: { id: playerId, season, platform, fullname: player.fullname },
    playerCompare: { versions, playerId },
    playerFeed: { playerId, season },
    featuresList: { postId: first('SELECT postId AS id FROM post_players WHERE tagged').id },

    squad: { squad: { id: squadId } },
    fantasySquad: { id: fantasyId },
    fantasyTransaction: { initialSquad: fantasySquad, currentPlayers: [], boostsIds: [] },
    shareSquad: {
      squadId: fantasyId,
      name: fantasySquad.name,
      cards: fantasySquad.cards,
      formation: formationByName(fantasySquad.formation),
      connections: connectionsByName(fantasySquad.formation),
      newChemistry: true,
    },

    squadsRoot: undefined,
    fantasyPromo: undefined,
    selectMarketPlatform: undefined,
    squadSelector: undefined,
    reward: { reward, squadId: fantasyId },
    userReward: { reward },
    packsList: { squadId: fantasyId, platform },
    pack: { squadId: fantasyId, platform },

    currentUserProfile: undefined,
    userByIdProfile: { ...other, queryType: 1 },
    userByNameProfile: { id: '', username: other.username, queryType: 2 },
    editProfile: { profile },
    editUsername: undefined,
    editEmail: undefined,
    achievementSelector: { type: 'wl' },
    followersList: { id: other.id },
    followingList: { id: other.id },
    likedList: { id: postId },
    playerLikedList: { id: playerId, season },
    squadLikedList: { id: squadId },
    blockedUsers: undefined,
    darkMode: undefined,
    terms: undefined,
    privacy: undefined,
    report: undefined,

    activity: undefined,
    conversations: undefined,
    contacts: undefined,
    messages: { contact: other },

    cardQuiz: { scoreBoost: 1, timeFreeze: false },
    quizStore: { option: 'general' },
    bestPackPlayer: { player },

    feedback: undefined,
    tutorial: undefined,

    // The editor's routes come last: they open only while the editor is open.
    newPost: undefined,
    editor: undefined,
    gradientPicker: undefined,
    playerEditor: { player },
    imageGrid: { items: [{ title: 'Post', source: { uri: pictures.thumbImage.path } }] },
    assetsGroup: { groupId: assetGroupIds.backgrounds, name: 'backgrounds' },
    colors: undefined,
    imageFilter: { source: { uri: pictures.image.path }, playerImage: true, version },
    textEditor: { font: {}, background: pictures.image.path, text: 'Goal' },
    playerImageEditor: { player, newImagePath: pictures.image.path },
    rarityEditor: { player, imagePath: pictures.image.path },
    cardEditor: { player },
    rarityStore: { player },
    templateStore: undefined,
    userCardsRarityStore: { player },
    sharingList: { version, type: 'share' },
    templateSharingList: { template, type: 'unshare' },
    imageEnhancement: { imagePath: pictures.thumbImage.path, size: { width: 360, height: 360 } },
  };
  return { userId, samples };
}
