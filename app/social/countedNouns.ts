import { tr } from '../i18n/tr';
import { platformTexts } from '../platform/texts/platformTexts';

const many = {
  posts: 'common.posts',
  likes: 'screens.profile.likes',
  followers: 'screens.profile.followers',
  following: 'screens.profile.following',
} as const;

/** The word beside a count: one "Like", but two "Likes". */
export const nounFor = (count: number, noun: keyof typeof many): string =>
  count === 1 ? platformTexts.one[noun] : tr(many[noun]);
