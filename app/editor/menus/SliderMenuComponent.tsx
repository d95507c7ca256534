import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Slider, Text } from '../../ui';
import type { SliderStore } from './SliderStore';

export const SliderMenuComponent = observer(function SliderMenuComponent({ store }: { store: SliderStore }) {
  const { label, min, max, step, changeOnComplete } = store.settings;
  const setValue = (value: number) => store.setValue(value);
  return (
    <View style={styles.row}>
      <Text category="label" appearance="hint" numberOfLines={2} style={styles.label}>
        {label}
      </Text>
      <Slider
        {...{ min, max, step }}
        accessibilityLabel={label}
        value={store.value}
        onChange={changeOnComplete ? undefined : setValue}
        onComplete={setValue}
        style={styles.slider}
      />
      <Text category="label" appearance="hint" style={styles.value}>
        {store.valueText}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  label: { width: 70, fontSize: 9, lineHeight: 12, textAlign: 'right' },
  slider: { flex: 1 },
  value: { width: 50 },
});
