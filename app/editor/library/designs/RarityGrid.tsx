/*
 * Shows one tab of card designs as a searchable grid with three columns. The tab supplies the
 * query and the season; the paged result and the tab's recent picks go to `PickGrid`, which calls
 * back for the tiles. A design with an author also gets a creator bar and a like button, and the
 * signed-in author gets a settings button if the parent passed a handler for it.
 */
import { memo, useCallback, useMemo } from 'react';

import { regularCardImageSource } from '../../../cards/cardSources';
import { rootStore } from '../../../core/rootStore';
import { radius } from '../../../core/theme/metrics';
import { makeStyles } from '../../../core/theme/ThemeContext';
import { makePagingVariables, usePagedQuery } from '../../../ui';
import { isAuthor } from '../access/pickRules';
import { PickGrid } from '../lists/PickGrid';
import { recentPicks } from '../lists/recentPicks';
import { Tile } from '../lists/Tile';
import { CreatorBar, LikeBar, SettingsBar } from '../sharing/bars';
import { designSharing, type UserDesign } from './designSharing';
import type { Design, DesignTab } from './designTabs';

interface Handlers {
  onPress: (design: Design) => void;
  /** Without it, the user's own designs have no settings button. */
  onSettingsPress?: (design: UserDesign) => void;
}

export function RarityGrid({
  tab,
  search,
  onPress,
  onSettingsPress,
}: Handlers & { tab: DesignTab; search: string }) {
  // `path` names the field `versions`, which the type of `DesignTab.query` requires of a tab's
  // query, so one grid can serve the different lists.
  const list = usePagedQuery(tab.query, {
    variables: { text: search, season: tab.season, ...makePagingVariables(21) },
    path: 'versions',
  });
  // The name contains the tab's key but not its season: the tab `ut` uses `Rarity_ut` for any
  // season.
  const picks = useMemo(() => recentPicks<Design>(`Rarity_${tab.key}`), [tab.key]);
  // The press handler arrives as the argument `pick`, not from the props above. The callback
  // therefore depends on `onSettingsPress` alone and keeps its identity when `onPress` changes.
  const renderTile = useCallback(
    (design: Design, pick: typeof onPress) => (
      <DesignTile design={design} onPress={pick} onSettingsPress={onSettingsPress} />
    ),
    [onSettingsPress],
  );
  return <PickGrid list={list} columns={3} picks={picks} renderTile={renderTile} onPress={onPress} />;
}

/**
 * Memo skips a tile while its design and both handlers keep the same references, so a handler
 * created anew on each render would undo the saving.
 */
const DesignTile = memo(function DesignTile({
  design,
  onPress,
  onSettingsPress,
}: Handlers & { design: Design }) {
  const styles = useStyles();
  return (
    <Tile
      columns={3}
      name={design.name}
      source={regularCardImageSource(design, true)}
      onPress={() => onPress(design)}
    >
      {'author' in design && design.author && (
        <>
          <CreatorBar author={design.author} />
          <LikeBar
            likes={design.meLikes}
            count={design.likesCount}
            onPress={() => void designSharing.like(design)}
            style={styles.like}
          />
          {onSettingsPress && isAuthor(design, rootStore.auth.uid) && (
            <SettingsBar onPress={() => onSettingsPress(design)} style={styles.settings} />
          )}
        </>
      )}
    </Tile>
  );
});

const useStyles = makeStyles((theme) => {
  // The buttons reach over the card's edge, where they are visible only on a background of their own.
  const corner = {
    position: 'absolute',
    top: 3,
    borderRadius: radius.small,
    backgroundColor: theme['background-basic-color-3'],
  } as const;
  return { like: { ...corner, left: 3 }, settings: { ...corner, right: 3 } };
});
