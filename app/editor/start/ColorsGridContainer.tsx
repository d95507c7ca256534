import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ScreenProps } from '../../core/navigation/feature';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { type GlyphName, Icon, Text, Touchable } from '../../ui';
import { BackgroundComponent } from '../canvas/BackgroundComponent';
import { ColorPickerModal } from '../menus/colors/ColorPickerModal';
import { swatches } from '../menus/colors/ColorStore';
import { commonGradients } from '../menus/colors/palette';
import type { Gradient } from '../model/backgrounds';
import { getBackground, paintName, paintOf } from './categoryItems';
import { pickColor } from './pickColor';

const COLUMNS = 3;
const COLOR_CELLS = 7;

/** Lets the user choose a colour or a gradient as the background of a new post. */
export function ColorsGridContainer({ navigation }: ScreenProps<'colors'>) {
  const styles = useStyles();
  const tintColor = useTheme()['text-alternate-color'];
  const { bottom } = useSafeAreaInsets();
  const side = Math.floor(useWindowDimensions().width / COLUMNS) - 20;
  const cell = [styles.cell, { width: side, height: side }];
  const handBack = useHandBack();
  const [colors] = useState(swatches);
  const [mixing, setMixing] = useState(false);

  const onColorPress = (value: string | Gradient) =>
    handBack(() => {
      if (typeof value === 'string') rootStore.profile.pushColor(value);
      rootStore.navigation.pushColor(value);
    });

  const pickerCell = (icon: GlyphName, text: string, onPress: () => void) => (
    <Touchable style={[cell, styles.picker]} onPress={onPress}>
      <Icon name={icon} width={30} height={30} tintColor={tintColor} />
      <Text category="c1" style={styles.pickerText}>
        {text}
      </Text>
    </Touchable>
  );

  return (
    <>
      <ScrollView contentContainerStyle={[styles.grid, { paddingBottom: bottom + space(4) }]}>
        {pickerCell('color-picker-outline', tr('screens.newPost.colorPicker'), () => setMixing(true))}
        {pickerCell('color-palette-outline', tr('screens.newPost.gradientPicker'), () =>
          pickColor(navigation, 'gradientPicker', onColorPress),
        )}
        {[...colors.slice(0, COLOR_CELLS), ...commonGradients].map((value) => {
          const paint = paintOf(value);
          const name = paintName(paint);
          return (
            <Touchable key={name} aria-label={name} style={cell} onPress={() => onColorPress(value)}>
              <BackgroundComponent background={getBackground(paint)} />
            </Touchable>
          );
        })}
      </ScrollView>
      <ColorPickerModal
        visible={mixing}
        swatches={colors}
        onClose={() => setMixing(false)}
        onDone={(color) => {
          setMixing(false);
          onColorPress(color);
        }}
      />
    </>
  );
}

const useStyles = makeStyles((theme) => ({
  // The padding and the gaps take up the 60 points of the width that three cells leave.
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 15 },
  cell: {
    marginHorizontal: 5,
    marginTop: 8,
    overflow: 'hidden',
    borderRadius: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: theme['border-basic-color-4'],
  },
  picker: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    padding: space(1),
    backgroundColor: theme['background-alternative-color-1'],
  },
  pickerText: { color: theme['text-alternate-color'], textAlign: 'center' },
}));
