import { tr } from '../i18n/tr';

const many = {
  posts: 'common.posts',
  likes: 'screens.profile.likes',
  followers: 'screens.profile.followers',
  following: 'screens.profile.following',
} as const;

/** The word beside a count: one "Like", but two "Likes". */
export const nounFor = (count: number, noun: keyof typeof many): string =>
  tr(count === 1 ? `common.one.${noun}` : many[noun]);
