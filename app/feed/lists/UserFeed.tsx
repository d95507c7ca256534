import { observer } from 'mobx-react-lite';
import { type Route } from 'react-native-tab-view';

import type { ScreenProps } from '../../core/navigation/feature';
import { findPeople } from '../../core/navigation/findPeople';
import type { Navigation } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { followingRequest, forYouRequest } from '../../social/posts/feedRequests';
import type { CopilotScreen } from '../../tours/CopilotScreen';
import { FeedCopilotScreen } from '../../tours/tours';
import { LoaderPlaceholder, TabPages, usePagedQuery } from '../../ui';
import { FeedContainer } from './FeedContainer';
import { FeedHeader } from './FeedHeader';
import { useReviewPrompt } from './useReviewPrompt';

const routes: Route[] = [
  { key: 'recommended', title: tr('screens.feed.forYou') },
  { key: 'following', title: tr('screens.feed.following') },
];

/** The feed tab: a page with recommended posts and one with the posts of followed users. */
export const UserFeed = observer(function UserFeed({ navigation }: ScreenProps<'feed'>) {
  const { profile, impressions, ad } = rootStore;
  const index = profile.feedMode === 'recommendation' ? 0 : 1;
  const tour = ad.appLovinInitialized ? FeedCopilotScreen.getInstance() : undefined;
  useReviewPrompt(navigation);

  function changePage(next: number) {
    if (next === index) return;
    impressions.stopLookingAtLatestPost();
    profile.changeFeedMode();
  }

  return (
    <TabPages
      navigationState={{ index, routes }}
      onIndexChange={changePage}
      renderTabBar={(bar) => <FeedHeader {...bar} />}
      renderScene={({ route }) => {
        const Page = route.key === 'recommended' ? ForYou : Following;
        return <Page shown={route === routes[index]} tour={tour} navigation={navigation} />;
      }}
    />
  );
});

interface PageProps {
  shown: boolean;
  tour?: CopilotScreen;
  navigation: Navigation;
}

const ForYou = observer(function ForYou({ shown, tour }: PageProps) {
  const { query, variables } = forYouRequest();
  const skip = rootStore.settings.feedVersion === undefined;
  const posts = usePagedQuery(query, { variables, path: 'posts', pageSize: 10, skip });
  if (skip) return <LoaderPlaceholder />;
  return (
    <FeedContainer
      posts={posts}
      label="RecommendationFeed"
      shown={shown}
      tour={tour}
      // The recommendations depend on what the user has seen.
      beforeRefresh={() => rootStore.impressions.upload()}
    />
  );
});

function Following({ shown, tour, navigation }: PageProps) {
  const { query, variables } = followingRequest();
  const posts = usePagedQuery(query, { variables, path: 'posts', pageSize: 15 });
  return (
    <FeedContainer
      posts={posts}
      label="FollowingFeed"
      shown={shown}
      tour={tour}
      empty={{
        title: tr('screens.posts.followingEmpty.title'),
        subtitle: tr('screens.posts.followingEmpty.subtitle'),
        buttonTitle: tr('screens.posts.followingEmpty.button'),
        icon: 'people-outline',
        onPress: () => findPeople(navigation),
      }}
    />
  );
}
