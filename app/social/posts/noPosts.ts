import { tr } from '../../i18n/tr';
import type { EmptyStateParams } from '../../ui';

/** For a list of posts by many users: what someone likes, what shows a player or carries a tag. */
export const noPosts: EmptyStateParams = {
  title: tr('screens.posts.empty.title'),
  subtitle: '',
  sign: 'image-outline',
  alignTop: true,
};

/** For the list of what a user has written himself. */
export function noPostsBy(me: boolean, onAddPost?: () => void): EmptyStateParams {
  if (!me) return { ...noPosts, subtitle: tr('screens.posts.empty.subtitle') };
  return {
    ...noPosts,
    title: tr('screens.posts.emptyMe.title'),
    subtitle: tr('screens.posts.emptyMe.subtitle'),
    buttonTitle: tr('screens.posts.emptyMe.button'),
    onPress: onAddPost,
  };
}
