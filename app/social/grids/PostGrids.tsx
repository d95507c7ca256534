import type { TypedDocumentNode } from '@apollo/client';
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useWindowDimensions } from 'react-native';

import {
  PLAYER_BEST_POSTS_GRID,
  PLAYER_RECENT_POSTS_GRID,
  USER_LIKES_AND_COMMENTS_GRID,
  USER_POSTS_GRID,
  userPostsBatchSize,
} from '../../api/documents/feed';
import type { PostGrid as GridPost } from '../../api/generated/postFragments';
import { postImageRatio } from '../../core/media/pickerParams';
import { rootStore } from '../../core/rootStore';
import {
  type DataProvider,
  type EmptyStateParams,
  type LayoutProvider,
  makePagingVariables,
  RecyclerPagingListComponent,
  usePagedQuery,
} from '../../ui';
import { noPosts, noPostsBy } from '../posts/noPosts';
import { ProfilePostsGridItem } from './ProfilePostsGridItem';

export interface PostGridProps {
  /** The id of the user or the player. Nothing is fetched while it is empty. */
  id: string;
  onItemPress(post: GridPost, index: number): void;
}

interface Page {
  posts: GridPost[];
}

interface Source<Subject> {
  query: TypedDocumentNode<Page, Subject>;
  /** The query's variables for the user or the player whose posts are shown. */
  subject: Subject;
  empty?: EmptyStateParams;
  /** Rises whenever the list is outdated. The grid refetches it once it has the focus. */
  changes?: number;
}

const dataProvider: DataProvider<GridPost> = {
  rowHasChanged: (before, after) => before !== after,
  getStableId: ({ id }) => id,
};

function PostGridComponent<Subject extends object>({
  query,
  subject,
  empty = noPosts,
  changes = 0,
  onItemPress,
}: PostGridProps & Source<Subject>) {
  const paging = usePagedQuery(query, {
    path: 'posts',
    variables: { ...subject, ...makePagingVariables(userPostsBatchSize) },
    skip: Object.values(subject).some((value) => !value),
  });

  const isFocused = useIsFocused();
  const loadedChanges = useRef(changes);
  const reloadIfChanged = useEffectEvent(() => {
    if (loadedChanges.current === changes) return;
    loadedChanges.current = changes;
    void paging.onReload();
  });
  useEffect(() => {
    if (isFocused) reloadIfChanged();
  }, [isFocused, changes]);

  const width = Math.floor(useWindowDimensions().width / 3);
  const layoutProvider = useMemo<LayoutProvider>(
    () => ({ typeOf: () => 'post', sizeOf: () => ({ width, height: width * postImageRatio }) }),
    [width],
  );
  const renderItem = useCallback(
    (post: GridPost, _type: unknown, index: number) => (
      <ProfilePostsGridItem post={post} onPress={() => onItemPress(post, index)} />
    ),
    [onItemPress],
  );

  return (
    <RecyclerPagingListComponent
      {...paging}
      dataProvider={dataProvider}
      layoutProvider={layoutProvider}
      renderItem={renderItem}
      empty={empty}
    />
  );
}

type PlayerGridProps = PostGridProps & { season: string };

interface OwnPostsProps extends PostGridProps {
  /** The grid is on the user's own profile. */
  me: boolean;
  onAddPost(): void;
}

export const PostGrid = ({ me, onAddPost, ...grid }: OwnPostsProps) => (
  <PostGridComponent
    {...grid}
    query={USER_POSTS_GRID}
    subject={{ userId: grid.id }}
    empty={noPostsBy(me, onAddPost)}
  />
);

export const UserLikesAndCommentsGrid = observer(function UserLikesAndCommentsGrid(grid: PostGridProps) {
  const { auth, cache } = rootStore;
  return (
    <PostGridComponent
      {...grid}
      query={USER_LIKES_AND_COMMENTS_GRID}
      subject={{ userId: grid.id }}
      changes={grid.id === auth.uid ? cache.reactions : 0}
    />
  );
});

export const PlayerBestPostsGrid = ({ season, ...grid }: PlayerGridProps) => (
  <PostGridComponent {...grid} query={PLAYER_BEST_POSTS_GRID} subject={{ playerId: grid.id, season }} />
);

export const PlayerRecentPostsGrid = ({ season, ...grid }: PlayerGridProps) => (
  <PostGridComponent {...grid} query={PLAYER_RECENT_POSTS_GRID} subject={{ playerId: grid.id, season }} />
);
