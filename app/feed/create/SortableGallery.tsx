import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';

import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { haptics } from '../../platform/device/haptics';
import { Icon, Touchable } from '../../ui';

export interface GalleryProps<Item> {
  items: Item[];
  /** Gets the whole list, after a drag or a removal. */
  onChange: (items: Item[]) => void;
}

export interface TileKind<Item> {
  height: number;
  keyOf: (item: Item) => string;
  labelOf: (item: Item) => string;
  render: (item: Item) => ReactNode;
}

// A finger that moves at once scrolls the row, so a drag needs a long press first. A mouse always drags.
const byFinger = { dragActivationDelay: 250, dragActivationFailOffset: 8 };
const byMouse = { dragActivationDelay: 0, dragActivationFailOffset: 1000 };

/** A row of tiles that can be removed, and dragged into another order. */
export function SortableGallery<Item>({
  items,
  onChange,
  tile,
}: GalleryProps<Item> & { tile: TileKind<Item> }) {
  const row = useAnimatedRef<Animated.ScrollView>();
  const [activation, setActivation] = useState(byFinger);
  if (items.length === 0) return null;

  const renderItem = ({ item }: { item: Item }) => (
    <View role="listitem" aria-label={tile.labelOf(item)}>
      <Sortable.Handle>{tile.render(item)}</Sortable.Handle>
      <Touchable
        aria-label={tr('common.emptyOption')}
        onPress={() => onChange(items.filter((other) => other !== item))}
        style={styles.remove}
      >
        <View style={styles.disc}>
          <Icon name="trash-2-outline" width={12} height={12} fill="white" />
        </View>
      </Touchable>
    </View>
  );

  return (
    <View
      role="list"
      onPointerEnter={({ nativeEvent }) =>
        setActivation(nativeEvent.pointerType === 'mouse' ? byMouse : byFinger)
      }
    >
      <Animated.ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.row}
      >
        <Sortable.Grid
          {...activation}
          customHandle
          rows={1}
          rowHeight={tile.height}
          columnGap={space(2)}
          data={items}
          keyExtractor={tile.keyOf}
          renderItem={renderItem}
          scrollableRef={row}
          autoScrollDirection="horizontal"
          autoScrollActivationOffset={space(10)}
          overDrag="horizontal"
          activeItemScale={1.1}
          inactiveItemOpacity={1}
          enableActiveItemSnap={false}
          onDragStart={() => haptics.play('impactLight')}
          onDragEnd={({ data }) => onChange(data)}
        />
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: space(4), paddingVertical: space(2) },
  // A larger button would catch drags that start in the middle of the tile.
  remove: { position: 'absolute', top: 0, right: 0, padding: 5 },
  disc: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
