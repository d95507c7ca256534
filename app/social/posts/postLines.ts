import { tr } from '../../i18n/tr';

const NAME_MARK = '@@@';
const NON_BREAKING_SPACE = '\u00a0';

/** Marks a name as tappable for `LinkedText`. A normal space would end the name there. */
const markName = (name: string) => NAME_MARK + name.replaceAll(' ', NON_BREAKING_SPACE);

export const unmarkName = (marked: string) =>
  marked.slice(NAME_MARK.length).replaceAll(NON_BREAKING_SPACE, ' ');

const markNames = (names: readonly string[]) => names.map(markName).join(', ');

export function likedByString(
  friendNames: readonly string[],
  topNames: readonly string[],
  likesCount: number,
): string {
  const names = [...new Set([...friendNames, ...topNames])].slice(0, 2);
  if (names.length === 0) return '';
  const line = tr('screens.feed.likedBy') + markNames(names);
  const others = likesCount - names.length;
  return others > 0
    ? `${line} ${tr('screens.feed.and')} ${others} ${tr('screens.feed.more', { count: others })}`
    : line;
}

export interface Liked {
  likesCount: number;
  friendLikes: readonly { username: string }[];
  topUserLikes: readonly { username: string }[];
}

const namesOf = (users: Liked['friendLikes']) => users.map((user) => user.username);

/** The liked-by line of a post, a squad or a player. */
export const likedByLine = ({ friendLikes, topUserLikes, likesCount }: Liked) =>
  likedByString(namesOf(friendLikes), namesOf(topUserLikes), likesCount);

export interface PreviewedComment {
  text: string;
  author: { username: string };
}

export function commentsString(comments: readonly PreviewedComment[]): string {
  return comments.map(({ author, text }) => `${markName(author.username)} ${text}`).join('\n');
}

/** The server sends a preview newest first, but it is shown oldest first. */
export const previewLines = (newestFirst: readonly PreviewedComment[]) =>
  commentsString([...newestFirst].reverse());

export interface TaggedPlayer {
  id: string;
  season: string;
  shortname: string;
}

export function featuresString(players: readonly TaggedPlayer[]): string {
  if (players.length === 0) return '';
  const tokens = players.map(({ id, season, shortname }) => `${id}_${season}_${shortname}`);
  return `${tr('screens.feed.features')} ${markNames(tokens)}`;
}

export function playerDetailsFromFeaturesString(token: string): TaggedPlayer {
  const [id = '', season = '', ...name] = token.split('_');
  return { id, season, shortname: name.join('_') };
}
