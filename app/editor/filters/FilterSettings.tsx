/*
 * Shows the amount slider and the colour controls that a filter offers, and collects their values
 * into one configuration. The controls are created once per mount and keep that configuration
 * between renders. Each finished change is merged into it and reported whole through `onChange`. A
 * filter without an amount or a colour simply lacks that control.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { Size } from '../../core/geometry';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import type { CapturedView } from '../../platform/media/captureParts';
import { Slider, Text } from '../../ui';
import { ColorSelector } from '../menus/colors/ColorSelector';
import { colorRow } from '../menus/colors/ColorStore';
import { Eyedropper } from '../menus/colors/Eyedropper';
import { withAlpha } from '../model/colors';
import {
  type AmountRange,
  type FilterConfiguration,
  type PictureFilter,
  sliderOf,
} from './catalogue/PictureFilter';

interface Props {
  filter: PictureFilter;
  /** The view that the eyedropper reads, and its size. */
  preview: CapturedView;
  area: Size;
  onChange(configuration: FilterConfiguration): void;
}

/** Creates a panel's controls. They start from the filter's defaults, and report all changes together. */
function openPanel({ color }: PictureFilter, onChange: Props['onChange']) {
  // Starts empty, so a value that the user hasn't touched is missing from the report.
  let configuration: FilterConfiguration = {};
  // The receiver replaces its whole configuration, so a part alone would drop the other value:
  // amount 0.4 and then a colour must report both. Copying instead of mutating gives each report a
  // new identity, which the preview needs to notice the change.
  const change = (part: FilterConfiguration) => onChange((configuration = { ...configuration, ...part }));
  const colors =
    color &&
    colorRow({
      current: color.defaultValue,
      noEyedropper: color.noEyedropper,
      onColor: (chosen) => change({ color: chosen }),
    });
  // `colors` is undefined for a filter without a colour, and then neither the selector nor the
  // eyedropper is shown.
  return { change, colors };
}

export function FilterSettings({ filter, preview, area, onChange }: Props) {
  const styles = useStyles();
  // The initialiser runs only at mount, so the collected values survive the renders that each
  // change causes. The filter and the callback used by the controls are those of the first render.
  const [{ change, colors }] = useState(() => openPanel(filter, onChange));
  return (
    <>
      {colors && <Eyedropper colors={colors} containerRef={preview} area={area} />}
      <View testID="filter-settings" style={styles.strip}>
        {filter.amount && <FilterSlider range={filter.amount} onAmount={(amount) => change({ amount })} />}
        {colors && <ColorSelector store={colors} small />}
      </View>
    </>
  );
}

function FilterSlider({ range, onAmount }: { range: AmountRange; onAmount(amount: number): void }) {
  const styles = useStyles();
  // The slider moves on its own scale from `min` to `max`, and `amountAt` converts a position to
  // the filter's amount.
  const { min, max, start, decimals, amountAt } = sliderOf(range);
  // Kept here so that the thumb and the number follow the finger, while the filter is redrawn only
  // when the drag completes.
  const [position, setPosition] = useState(start);
  return (
    <View style={styles.row}>
      <Text category="s2">{tr('screens.contentCreator.filters.amount')}</Text>
      <Slider
        {...{ min, max }}
        accessibilityLabel={tr('screens.contentCreator.filters.amount')}
        value={position}
        style={styles.slider}
        onChange={setPosition}
        onComplete={(at) => {
          setPosition(at);
          onAmount(amountAt(at));
        }}
      />
      <Text category="s2" style={styles.value}>
        {position.toFixed(decimals)}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  strip: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    backgroundColor: withAlpha(theme['background-basic-color-2'], 0.7),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2), paddingHorizontal: space(4) },
  slider: { flex: 1 },
  value: { width: 36, textAlign: 'right' },
}));
