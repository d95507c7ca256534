import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { space } from '../../../core/theme/metrics';
import { BackgroundSelectorItem } from './BackgroundSelectorItem';
import { ColorPickerModal } from './ColorPickerModal';
import { colorItemFromColor, type ColorStore, swatches } from './ColorStore';

export const ColorSelector = observer(function ColorSelector({
  store,
  small,
}: {
  store: ColorStore;
  small?: boolean;
}) {
  // Closes the eyedropper with its row. It would otherwise go on changing a colour that is no longer shown.
  useEffect(() => () => void (store.showPicker && store.togglePicker()), [store]);

  return (
    <>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.row}
      >
        {store.items.map((item) => (
          <BackgroundSelectorItem
            key={item.id}
            item={item}
            small={small}
            current={item.type === 'picker' ? store.showPicker : item.id === store.current?.id}
            onPress={() => store.onChange(item)}
          />
        ))}
      </ScrollView>
      <ColorPickerModal
        visible={store.showSelector}
        swatches={swatches()}
        onDone={(color) => {
          store.onChange(colorItemFromColor(color));
          store.toggleSelector();
        }}
        onClose={() => store.toggleSelector()}
      />
    </>
  );
});

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  row: { paddingHorizontal: space(2), paddingVertical: space(1) },
});
