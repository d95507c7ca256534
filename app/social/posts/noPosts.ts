import { tr } from '../../i18n/tr';
import type { EmptyStateParams } from '../../ui';

/** The empty state for posts by several users, such as those with a certain player or tag. */
export const noPosts: EmptyStateParams = {
  title: tr('screens.posts.empty.title'),
  subtitle: '',
  icon: 'image-outline',
  alignTop: true,
};

/** The empty state for the posts of one user. */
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
