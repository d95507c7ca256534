import { toAbsolute } from '../base/addresses.ts';
import { addressField } from '../graph/addressField.ts';
import { derive, loadMany, rowsById } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { playerBy } from '../players/playerFields.ts';
import { readPlayers, type Player } from '../players/players.ts';
import { squadBy } from '../squads/squadFields.ts';
import { userBy } from '../users/userFields.ts';
import { contentOf, findPost, type Content, type PostRow } from './posts.ts';

const author = userBy((post: PostRow) => post.authorId);

export const postFields = {
  Query: {
    Post(_root, { id }: { id: string }, context) {
      const post = findPost(context, id);
      return post ? [post] : [];
    },
  },
  Post: {
    author,
    messageAuthor: author,
    myPost: (post: PostRow, _args, { caller }) => post.authorId === caller.id,
    content: derive((post: PostRow) => {
      const content = contentOf(post);
      return content && { ...content, id: `${post.id}-content` };
    }),
    players: loadMany<PostRow, Player>(
      (post) => post.id,
      (keys, { db }) =>
        readPlayers(
          db,
          `SELECT postId AS key, players.* FROM json_each(:keys) k
           JOIN post_players link ON postId = k.value AND tagged
           JOIN players ON players.season = link.season AND players.id = playerId ORDER BY link.position`,
          { keys },
        ),
    ),
  },
  Content: {
    url: addressField('url'),
    thumbUrl: addressField('thumbUrl'),
    carousel: ({ carousel = [] }: Content, _args, { origin }) =>
      carousel.map((url) => toAbsolute(url, origin)),
    squad: squadBy((content: Content) => content.squadId),
    player: playerBy((content: Content) => content.player),
    repost: rowsById<PostRow>('posts')((content: Content) => content.repostId),
  },
} satisfies Resolvers;
