import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type RefObject, useCallback, useEffect, useEffectEvent, useState } from 'react';

import { FeedAdItem } from '../../ads/FeedAdItem';
import type { CachedNativeAd } from '../../ads/FeedsAdCacheStore';
import type { FeedsAdStore } from '../../ads/FeedsAdStore';
import type { PostList } from '../../api/generated/postFragments';
import { rootStore } from '../../core/rootStore';
import { type EmptyStateParams, type PagedQuery, PagingListComponent, type PagingListHandle } from '../../ui';
import { isAdRecord } from '../../ui/lists/rows/adRows';
import { FeedListItem } from '../post/FeedListItem';
import type { PostActions } from '../post/usePostActions';
import { AdPlaces } from './AdPlaces';
import type { FeedAds } from './feedAds';
import { SeenRows } from './SeenRows';

type Row = PostList | CachedNativeAd;

// One ad can appear several times.
const keyOf = (row: Row, index: number) => (isAdRecord(row) ? `ad-${index}` : row.id);
const typeOf = (row: Row) => (isAdRecord(row) ? 'ad' : 'content');

interface Props {
  posts: PagedQuery<PostList>;
  ads: FeedAds;
  actions: PostActions;
  empty?: EmptyStateParams;
  /** False for a page outside the screen. */
  shown: boolean;
  list: RefObject<PagingListHandle | null>;
}

/** Posts with ads between them. Reports which of them the user sees. */
export const Feed = observer(function Feed({ posts, ads, actions, empty, shown, list }: Props) {
  const { impressions, ad } = rootStore;
  const { adContent, adFrequency = 0, firstAdIndex = adFrequency } = ads;
  const adItems = adContent?.items ?? [];
  const [adPlaces] = useState(() => new AdPlaces());
  const navigation = useNavigation();
  const [seenRows] = useState(() => new SeenRows(impressions, () => ad.showUserPostsInterstitialAd()));
  // A covered feed still gets new rows, for example after a block or a new post.
  const isVisible = () => shown && navigation.isFocused();

  const endLoading = useEffectEvent(() => {
    impressions.stopLoading();
    // The list doesn't report its first post again if it stays the same.
    const [first] = posts.items;
    if (first && isVisible() && list.current?.getCurrentScrollOffset() === 0)
      impressions.addPost(first.id, true);
  });
  useEffect(() => {
    if (posts.pending) impressions.startLoading();
    else endLoading();
  }, [posts.pending, impressions]);

  const renderItem = useCallback(
    (row: Row, index: number) =>
      isAdRecord(row) ? (
        <AdRow item={row} view={adContent} />
      ) : (
        <FeedListItem post={row} actions={actions} showCopilot={index === 0} />
      ),
    [actions, adContent],
  );

  return (
    <PagingListComponent<Row>
      {...posts}
      ref={list}
      items={adPlaces.rows(posts.items, [adFrequency, firstAdIndex], adItems)}
      empty={empty}
      keyExtractor={keyOf}
      getItemType={typeOf}
      renderItem={renderItem}
      onViewableItemsChanged={({ changed }) => {
        if (adItems.length === 0) for (const { item } of changed) adPlaces.noteSeen(item);
        if (isVisible()) seenRows.report(changed, ads);
      }}
    />
  );
});

function AdRow({ item, view }: { item: CachedNativeAd; view?: FeedsAdStore }) {
  useEffect(() => view?.addMounted(item.id));
  return <FeedAdItem item={item} />;
}
