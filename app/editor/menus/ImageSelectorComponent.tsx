import type { ReactNode } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';

import type { ImageGridItem } from '../../core/stores/NavigationStore';
import { radius, space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { Picture, Text, Touchable } from '../../ui';

/** An entry without an id has its title as key. */
export type ImageEntry = ImageGridItem & { id?: string };

type GridProps<Item> = Pick<FlatListProps<Item>, 'data' | 'numColumns' | 'keyExtractor' | 'renderItem'>;

interface ImageSelectorProps<Item> {
  items: Item[];
  hasTitle?: boolean;
  /** A bottom sheet needs its own list component. */
  List?: (props: GridProps<Item>) => ReactNode;
  onSelected(item: Item): void;
}

const PlainList = <Item,>(props: GridProps<Item>) => <FlatList {...props} />;

export function ImageSelectorComponent<Item extends ImageEntry>({
  items,
  hasTitle,
  List = PlainList,
  onSelected,
}: ImageSelectorProps<Item>) {
  const theme = useTheme();
  return (
    <List
      data={items}
      numColumns={3}
      keyExtractor={({ id, title }) => id ?? title}
      renderItem={({ item }) => (
        <Touchable aria-label={item.title} onPress={() => onSelected(item)} style={styles.cell}>
          <Picture
            source={item.source}
            fit="contain"
            tintColor={item.tintColor ? theme['text-basic-color'] : undefined}
            style={hasTitle ? styles.titledPicture : styles.picture}
          />
          {hasTitle && (
            <Text category="c1" numberOfLines={1} style={styles.title}>
              {item.title}
            </Text>
          )}
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  cell: { width: '33.33%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '90%', height: '90%', borderRadius: radius.small },
  titledPicture: { width: '60%', height: '60%', borderRadius: radius.small },
  title: { marginTop: space(2), textTransform: 'uppercase' },
});
