/*
 * Lets the user choose a rating range from 40 to 99 with a slider in a dialog. Moving the slider
 * changes the state and with it the title, while the caller hears of the range only on OK.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { playersDistBg } from '../../core/media/images';
import { TOUCH_TARGET } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Dialog, Picture } from '../../ui';
import { RangeSlider, SLIDER_THUMB_SIZE } from '../../ui/controls/Slider';

interface Props {
  visible: boolean;
  start: number;
  end: number;
  onSelected(min: number, max: number): void;
  onCancel(): void;
}

/** Keeps the last range while it is closed. */
export function RatingSelector({ visible, start, end, onSelected, onCancel }: Props) {
  const theme = useTheme();
  // `start` and `end` count only for the first render. While the selector stays mounted, new
  // values of these props don't move the range.
  const [range, setRange] = useState<[number, number]>([start, end]);
  // This has to come after `useState`, or the hooks would differ between open and closed.
  if (!visible) return null;

  const rating = tr('screens.squads.sort.rating');
  return (
    <Dialog title={`${rating} ${range.join('-')}`} onOk={() => onSelected(...range)} onCancel={onCancel}>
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
    </Dialog>
  );
}

/**
 * The picture is inset by half a thumb on each side, and its negative bottom margin pulls the
 * slider up over it by half a touch target.
 */
const styles = StyleSheet.create({
  distribution: { height: 44, marginHorizontal: SLIDER_THUMB_SIZE / 2, marginBottom: -TOUCH_TARGET / 2 },
});
