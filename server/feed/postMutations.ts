import { MaxPostLength } from '../../app/social/posts/postText.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse, refuseIfLonger, refuseIfMore } from '../graph/errors.ts';
import { requirePermission } from '../graph/permissions.ts';
import { toStoredUrl } from '../graph/urlField.ts';
import { withoutStarterType } from '../library/starters.ts';
import type { PlayerKey } from '../players/players.ts';
import { pushTitle } from '../push/pushTitle.ts';
import { deleteOwn } from '../users/deleteOwn.ts';
import { callingUser } from '../users/users.ts';
import { type Content, findPost, insertPost, type PostRow } from './posts.ts';
import { itemsOf, type List, saveTagsAndMentions, type TaggedText } from './tagsAndMentions.ts';
import { playerTopic, squadTopic, topicOf } from './topics.ts';

const max = { pictures: 20, players: 200, assets: 1000 };
const MAX_ID_LENGTH = 200;

export interface PostArgs extends TaggedText {
  contentUrl?: string | null;
  thumbUrl?: string | null;
  width?: number | null;
  height?: number | null;
  carousel?: List<string>;
}

interface OwnPostArgs extends PostArgs {
  contentType: string;
  info?: { appVersion?: string | null };
  assets?: List<string>;
  templateId?: string | null;
  players?: List<PlayerKey>;
}

const announcements = {
  image: { type: 'post', title: 'addedPost' },
  video: { type: 'post', title: 'addedVideo' },
  squad: { type: 'shareSquad', title: 'sharedSquad' },
  player: { type: 'sharePlayer', title: 'sharedPlayer' },
} as const;

type Shared = Pick<Content, 'squadId' | 'player'> & { contentType: keyof typeof announcements };

function publish(context: Context, args: PostArgs, shared: Shared): PostRow {
  requirePermission(context, 'post');
  refuseIfLonger(args.text, MaxPostLength);
  refuseIfMore(args.carousel, max.pictures);
  const stored = (url?: string | null) => toStoredUrl(url ?? '', context);
  const post = insertPost(context, {
    kind: 'post',
    text: args.text ?? '',
    content: {
      ...shared,
      url: stored(args.contentUrl),
      thumbUrl: stored(args.thumbUrl),
      carousel: itemsOf(args.carousel).map(stored),
      width: args.width,
      height: args.height,
    },
  });
  const topic = topicOf(context.db, post);
  const mentioned = saveTagsAndMentions(context, post, topic, args);

  const { type, title } = announcements[shared.contentType];
  const { username } = callingUser(context);
  for (const userId of followersOnline(context)) {
    if (mentioned.includes(userId)) continue;
    context.services.push.send(userId, {
      notification: { title: pushTitle(context.services, userId, username, title), body: post.text },
      data: { type, postId: post.id, image: topic.about.picture },
    });
  }
  return post;
}

function followersOnline({ db, caller, services }: Context): string[] {
  return db
    .all<{ followerId: string }>(
      `SELECT followerId FROM json_each(:online) k CROSS JOIN follows ON followerId = k.value AND followedId = :me
       WHERE NOT EXISTS (SELECT 1 FROM blocks WHERE userId = followerId AND blockedId = :me)`,
      { me: caller.id, online: JSON.stringify(services.push.usersOnline()) },
    )
    .map((follow) => follow.followerId);
}

/** Skips cards that don't exist or are already linked. */
function linkPlayers({ db }: Context, post: PostRow, players: PlayerKey[], tagged: boolean) {
  for (const [position, { id, season }] of players.entries()) {
    db.run(
      `INSERT OR IGNORE INTO post_players (postId, season, playerId, tagged, position)
       SELECT :postId, season, id, :tagged, :position FROM players WHERE season = :season AND id = :id`,
      { postId: post.id, season, id, tagged, position },
    );
  }
}

export function createPost(context: Context, args: OwnPostArgs): PostRow {
  refuseIfMore(args.players, max.players);
  refuseIfMore(args.assets, max.assets);
  for (const id of [args.templateId, args.info?.appVersion, ...itemsOf(args.assets)])
    refuseIfLonger(id, MAX_ID_LENGTH);
  const post = publish(context, args, { contentType: args.contentType === 'video' ? 'video' : 'image' });
  linkPlayers(context, post, itemsOf(args.players), true);
  context.db.run('INSERT INTO post_sources VALUES (:id, :appVersion, :templateId, :assetIds)', {
    id: post.id,
    appVersion: args.info?.appVersion,
    templateId: args.templateId && withoutStarterType(args.templateId),
    assetIds: JSON.stringify([...new Set(itemsOf(args.assets).map(withoutStarterType))]),
  });
  return post;
}

export function shareSquad(context: Context, args: PostArgs & { squadId: string }): PostRow {
  return publish(context, args, { contentType: 'squad', squadId: squadTopic(context.db, args.squadId).key });
}

export function sharePlayer(
  context: Context,
  args: PostArgs & { playerId: string; season: string },
): PostRow {
  playerTopic(context.db, args);
  const player = { id: args.playerId, season: args.season };
  const post = publish(context, args, { contentType: 'player', player });
  linkPlayers(context, post, [player], false);
  return post;
}

export const postingResolvers = {
  Mutation: {
    createPostAndContentV7: (_root, args: OwnPostArgs, context) => createPost(context, args),
    shareSquadV4: (_root, args: PostArgs & { squadId: string }, context) => shareSquad(context, args),
    sharePlayerV5: (_root, args: PostArgs & { playerId: string; season: string }, context) =>
      sharePlayer(context, args),
    deletePost(_root, { postId }: { postId: string }, context) {
      if (findPost(context, postId)?.kind === 'message') refuse("Sent messages can't be deleted.");
      deleteOwn(context, 'posts', postId);
      return postId;
    },
  },
} satisfies Resolvers;
