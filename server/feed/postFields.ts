import { toAbsolute } from '../base/urls.ts';
import { urlField } from '../graph/urlField.ts';
import { derive, loadMany, rowsById } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { playerBy } from '../players/playerFields.ts';
import type { PlayerKey } from '../players/players.ts';
import { squadBy } from '../squads/squadFields.ts';
import { userBy } from '../users/userFields.ts';
import { contentOf, findPost, notDeleted, type Content, type PostRow } from './posts.ts';

const author = userBy((post: PostRow) => post.authorId);

// Loads only the keys, so that a card in many posts is loaded once. Loaded for each post, a page could block
// the server for seconds.
const taggingsOf = loadMany<PostRow, PlayerKey>(
  (post) => post.id,
  (keys, { db }) =>
    db.all(
      `SELECT postId AS key, season, playerId AS id FROM json_each(:keys) k
       JOIN post_players ON postId = k.value AND tagged ORDER BY position`,
      { keys },
    ),
);
const taggedPlayer = playerBy((tagging: PlayerKey) => tagging);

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
    players: (post: PostRow, _args, context) =>
      taggingsOf(post, undefined, context).map((tagging) => taggedPlayer(tagging, undefined, context)),
  },
  Content: {
    url: urlField('url'),
    thumbUrl: urlField('thumbUrl'),
    carousel: ({ carousel = [] }: Content, _args, { origin }) =>
      carousel.map((url) => toAbsolute(url, origin)),
    squad: squadBy((content: Content) => content.squadId),
    player: playerBy((content: Content) => content.player),
    repost: rowsById<PostRow>('posts', notDeleted())((content: Content) => content.repostId),
  },
} satisfies Resolvers;
