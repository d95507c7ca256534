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
  /** Decides which ads it shows. */
  label: FeedLabel;
  empty?: EmptyStateParams;
  /** False for a page that lies beside the screen. */
  shown?: boolean;
  /** Starts once the posts are there, some of whose buttons it explains. */
  tour?: CopilotScreen;
  /** A pull waits for it. */
  beforeRefresh?: () => Promise<void>;
}

/** What all feeds share: a screen hands in its query, and this lets the user act on the posts. */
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
/** They wait for the posts, whose pictures come first. */
const noAds: FeedAds = {};

/** `actions` stays the same, so that a change of one post redraws no other row. */
function useFeedActions(list: { current: PagingListHandle | null }) {
  const navigation = useNavigation();
  const usual = usePostActions();
  const openQuickComment = useQuickComment();
  const [requests, setRequests] = useState(0);

  const actions = useMemo<PostActions>(
    () => ({
      ...usual,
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
    [usual, openQuickComment, navigation, list],
  );
  return { actions, busy: requests > 0 };
}
