import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef, useState } from 'react';

import type { FeedLabel } from '../../ads/FeedsAdStore';
import type { PostList } from '../../api/generated/postFragments';
import { useQuickComment } from '../../social/comments/useQuickComment';
import { noPosts } from '../../social/posts/noPosts';
import { showPostMenu } from '../../social/posts/postMenu';
import type { CopilotScreen } from '../../tours/CopilotScreen';
import { useAutoStartCopilotInScrollView } from '../../tours/useCopilot';
import type { EmptyStateParams, PagedQuery, PagingListHandle } from '../../ui';
import { type PostActions, usePostActions } from '../post/usePostActions';
import { useFeedImpression } from '../useImpressions';
import { Feed } from './Feed';
import { type FeedAds, feedAds } from './feedAds';

interface Props {
  posts: PagedQuery<PostList>;
  /** Decides which ads the feed shows. */
  label: FeedLabel;
  empty?: EmptyStateParams;
  /** False for a page outside the screen. */
  shown?: boolean;
  /** Starts when the posts have loaded, because it explains some of their buttons. */
  tour?: CopilotScreen;
  /** A pull-to-refresh waits for this first. */
  beforeRefresh?: () => Promise<void>;
}

/** Shared by all feeds: a screen passes its query, and this adds the ads and the actions on posts. */
export const FeedContainer = observer(function FeedContainer(props: Props) {
  const { posts, label, empty = noPosts, shown = true, tour, beforeRefresh } = props;
  const list = useRef<PagingListHandle>(null);
  const { actions, busy } = useFeedActions(list);
  const scroller = useMemo(() => ({ getNativeScrollRef: () => list.current?.getNativeScrollRef() }), []);
  const hasLoaded = posts.items.length > 0 || !posts.pending;
  const ads = hasLoaded ? feedAds(label) : noAds;
  const { adContent } = ads;

  useFeedImpression();
  useScrollToTop(shown ? list : noList);
  useAutoStartCopilotInScrollView(shown && hasLoaded ? tour : undefined, scroller);
  useEffect(() => () => adContent?.dispose(), [adContent]);

  async function onRefetch() {
    await beforeRefresh?.();
    adContent?.refetch();
    return posts.onRefetch();
  }

  return (
    <Feed
      posts={{ ...posts, pending: posts.pending || busy, onRefetch }}
      ads={ads}
      actions={actions}
      empty={empty}
      shown={shown}
      list={list}
    />
  );
});

const noList = { current: null };
/** Ads wait until the posts have loaded, so that the posts' pictures come first. */
const noAds: FeedAds = {};

/** `actions` is stable, so that a change of one post doesn't re-render the other rows. */
function useFeedActions(list: { current: PagingListHandle | null }) {
  const navigation = useNavigation();
  const sharedActions = usePostActions();
  const openQuickComment = useQuickComment();
  const [requests, setRequests] = useState(0);

  const actions = useMemo<PostActions>(
    () => ({
      ...sharedActions,
      onAddCommentPress: ({ id }, smile, y) =>
        openQuickComment({ kind: 'post', id }, smile, { y, list: list.current }),
      onMenuPress: (post) =>
        showPostMenu(navigation, {
          post,
          async onRequest(_choice, succeeded) {
            setRequests((count) => count + 1);
            await succeeded;
            setRequests((count) => count - 1);
          },
        }),
    }),
    [sharedActions, openQuickComment, navigation, list],
  );
  return { actions, busy: requests > 0 };
}
