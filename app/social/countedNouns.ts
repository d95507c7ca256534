import { pluralForm } from '../i18n/numbers';
import { tr } from '../i18n/tr';

const plurals = {
  posts: 'common.posts',
  likes: 'screens.profile.likes',
  followers: 'screens.profile.followers',
  following: 'screens.profile.following',
} as const;

/** The word beside a count: one "Like", but two "Likes". */
export const nounFor = (count: number, noun: keyof typeof plurals): string =>
  tr(`common.counted.${noun}`).split('|')[pluralForm(count)] ?? tr(plurals[noun]);
