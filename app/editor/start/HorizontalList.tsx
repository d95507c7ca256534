import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { FlashList } from '../../platform/scrolling/FlashList';
import { noteScroll } from '../../platform/scrolling/whenIdle';
import { Button, Text, Touchable } from '../../ui';
import { BackgroundComponent } from '../canvas/BackgroundComponent';
import { type CategoryItem, getBackground, paintName } from './categoryItems';

interface Props {
  title: string;
  items: CategoryItem[];
  onPress(index: number): void;
  onMorePress(): void;
  /** Shown in place of the tiles while there are none. */
  empty?: ReactNode;
}

/** The fourth tile is cut off, which shows that the row goes on. */
const TILES_IN_VIEW = 3.8;

/** The space at each side of a tile. */
const GAP = 7;

/** A titled row of the start screen. */
export function HorizontalList({ title, items, onPress, onMorePress, empty }: Props) {
  const styles = useStyles();
  const side = Math.round(useWindowDimensions().width / TILES_IN_VIEW);

  return (
    <View role="group" aria-label={title} style={styles.row}>
      <View style={styles.header}>
        <Text role="heading" category="h6" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Button appearance="ghost" onPress={onMorePress}>
          {tr('screens.newPost.seeAll')}
        </Button>
      </View>
      <View style={{ height: side }}>
        {items.length === 0 ? (
          empty
        ) : (
          <FlashList
            horizontal
            data={items}
            onScroll={noteScroll}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.tiles}
            renderItem={({ item, index }) => (
              <Touchable
                aria-label={'image' in item ? `${title} ${index + 1}` : paintName(item)}
                style={[styles.tile, !('image' in item) && styles.paint, { width: side, height: side }]}
                onPress={() => onPress(index)}
              >
                <BackgroundComponent background={getBackground(item)} />
              </Touchable>
            )}
          />
        )}
      </View>
    </View>
  );
}

/** Placeholders for tiles that are still loading. */
export function WaitingTiles() {
  const styles = useStyles();
  return (
    <View style={[styles.tiles, styles.waiting]}>
      {Array.from({ length: Math.ceil(TILES_IN_VIEW) }, (_, index) => (
        <View key={index} style={[styles.tile, styles.square]} />
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: {
    marginTop: 20,
    paddingBottom: 60 - TOUCH_TARGET,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme['border-basic-color-3'],
  },
  header: { flexDirection: 'row', alignItems: 'center', height: TOUCH_TARGET, paddingLeft: space(4) },
  title: { flex: 1 },
  tiles: { paddingHorizontal: space(4) - GAP },
  tile: {
    marginHorizontal: GAP,
    overflow: 'hidden',
    borderRadius: 7,
    outlineOffset: -2,
  },
  // Without a border, a tile in the screen's own colour would be invisible.
  paint: { borderWidth: StyleSheet.hairlineWidth, borderColor: theme['border-basic-color-4'] },
  waiting: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  square: { height: '100%', aspectRatio: 1, backgroundColor: theme['background-basic-color-3'] },
}));
