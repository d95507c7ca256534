import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { playersDistBg } from '../../core/media/images';
import { touchTarget } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Picture } from '../../ui';
import { RangeSlider, sliderThumbSize } from '../../ui/controls/Slider';
import { SelectorDialog } from './SelectorDialog';

interface Props {
  start: number;
  end: number;
  onSelected(min: number, max: number): void;
  onCancel(): void;
}

export function RatingSelector({ start, end, onSelected, onCancel }: Props) {
  const theme = useTheme();
  const [range, setRange] = useState<[number, number]>([start, end]);
  const rating = tr('screens.squads.sort.rating');
  return (
    <SelectorDialog
      title={`${rating} ${range.join('-')}`}
      buttons={[
        { text: tr('common.ok'), tone: 'accent', onPress: () => onSelected(...range) },
        { text: tr('common.cancel'), tone: 'quiet', onPress: onCancel },
      ]}
      onClose={onCancel}
    >
      <View>
        <Picture
          source={playersDistBg.imageSource}
          fit="fill"
          tintColor={theme['border-basic-color-4']}
          style={styles.distribution}
        />
        <RangeSlider
          min={40}
          max={99}
          step={1}
          value={range}
          onChange={setRange}
          accessibilityLabel={[`${rating} ≥`, `${rating} ≤`]}
        />
      </View>
    </SelectorDialog>
  );
}

const styles = StyleSheet.create({
  distribution: { height: 44, marginHorizontal: sliderThumbSize / 2, marginBottom: -touchTarget / 2 },
});
