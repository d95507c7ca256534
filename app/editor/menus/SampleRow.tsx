import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { radius, space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { Touchable } from '../../ui';

/** The colour in which a sample shows a shape. */
export const SAMPLE_COLOR = '#D8335A';

interface SampleRowProps<Item> {
  items: readonly Item[];
  tileSize?: number;
  /** For screen readers; unique in the row. */
  nameOf(item: Item): string;
  renderSample(item: Item): ReactNode;
  onSelected(item: Item): void;
}

/** A short row of choices, each shown as it will look. */
export function SampleRow<Item>({
  items,
  tileSize = 54,
  nameOf,
  renderSample,
  onSelected,
}: SampleRowProps<Item>) {
  const styles = useStyles();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {items.map((item) => (
        <Touchable
          key={nameOf(item)}
          aria-label={nameOf(item)}
          style={[styles.tile, { minWidth: tileSize, height: tileSize }]}
          onPress={() => onSelected(item)}
        >
          {renderSample(item)}
        </Touchable>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { paddingVertical: 7, alignItems: 'center', gap: space(2), paddingHorizontal: space(3) },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
    backgroundColor: theme['background-basic-color-3'],
  },
}));
