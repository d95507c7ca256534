/*
 * Shows the fonts of a store as a horizontal list, below a bar with the settings of the current
 * font. Both report through the same callback: a tap in the list passes the store's own item,
 * while the bar passes a changed copy. The choice is not kept here, and the observers redraw when
 * the store changes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../../core/theme/metrics';
import { useTheme } from '../../../../core/theme/ThemeContext';
import { FlashList } from '../../../../platform/scrolling/FlashList';
import { Text, Touchable } from '../../../../ui';
import type { FontControls } from '../../../menus/MenuStore';
import type { FontItem } from '../../../model/fonts/FontItem';
import { useFace } from '../useFace';
import { TextEditorTopBar } from './TextEditorTopBar';

export const FontsSelectorComponent = observer(function FontsSelectorComponent({
  store,
  onFontChosen,
}: FontControls) {
  // Looked up only once, so the list opens at the current font but does not scroll away when the
  // user picks another.
  const [firstShown] = useState(() => store.items.findIndex(({ current }) => current));
  return (
    <>
      <TextEditorTopBar font={store.current} onChangeFont={onFontChosen} />
      <View style={styles.list}>
        <FlashList
          horizontal
          data={store.items}
          initialScrollIndex={firstShown}
          showsHorizontalScrollIndicator={false}
          keyExtractor={({ title }) => title}
          renderItem={({ item }) => <TextItem item={item} onChanged={onFontChosen} />}
        />
      </View>
    </>
  );
});

/**
 * Each item observes its own `current`, because the list need not render its rows again while
 * `data` stays the same array.
 */
const TextItem = observer(function TextItem({
  item,
  onChanged,
}: {
  item: FontItem;
  onChanged(font: FontItem): void;
}) {
  const color = useTheme()[item.current ? 'text-primary-active-color' : 'text-basic-color'];
  // Each font's name is written in its own face.
  const fontFamily = useFace(item.defaultFontFamily);
  return (
    <Touchable
      aria-label={item.title}
      aria-selected={item.current}
      style={styles.item}
      onPress={() => onChanged(item)}
    >
      <Text numberOfLines={1} style={[styles.title, { fontFamily, color }]}>
        {item.title}
      </Text>
      <Text appearance="hint" numberOfLines={1} style={[styles.subtitle, { fontFamily }]}>
        {item.subtitle.toUpperCase()}
      </Text>
    </Touchable>
  );
});

/**
 * Must equal the line heights of title and subtitle, 34 + 20 = 54, or the list would cut off the
 * letters.
 */
const HEIGHT = 54;

const styles = StyleSheet.create({
  list: { height: HEIGHT },
  item: { height: HEIGHT, alignItems: 'center', paddingHorizontal: space(2) },
  // Letters of slanted fonts reach past their measured width.
  title: { fontSize: 24, lineHeight: 34, fontWeight: 'normal', paddingHorizontal: space(1) },
  subtitle: { fontSize: 15, lineHeight: 20, fontWeight: 'normal', paddingHorizontal: space(1) },
});
