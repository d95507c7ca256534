import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import ColorPicker, {
  BlueSlider,
  GreenSlider,
  HueCircular,
  OpacitySlider,
  Panel1,
  Preview,
  PreviewText,
  RedSlider,
  Swatches,
} from 'reanimated-color-picker';

import { radius, space } from '../../../core/theme/metrics';
import { makeStyles, useTheme } from '../../../core/theme/ThemeContext';
import { tr } from '../../../i18n/tr';
import { Button, glyph, Text } from '../../../ui';
import { ModalPanel } from '../../../ui/dialogs/ModalPanel';
import { pickedColor } from '../../model/colors';

interface ColorPickerModalProps {
  visible: boolean;
  swatches: string[];
  /** The modal doesn't hide itself. */
  onDone(color: string): void;
  onClose(): void;
}

/** A colour is applied only on "Done". The modal remembers its colour and its mode when it closes. */
export function ColorPickerModal({ visible, ...props }: ColorPickerModalProps) {
  const color = useState(props.swatches[0]!);
  const sliders = useState(false);
  return visible && <OpenModal {...props} color={color} sliders={sliders} />;
}

type State<Value> = [Value, (value: Value) => void];

const channels = [
  ['R', RedSlider],
  ['G', GreenSlider],
  ['B', BlueSlider],
  ['A', OpacitySlider],
] as const;

function OpenModal({
  swatches,
  onDone,
  onClose,
  color: [color, setColor],
  sliders: [sliders, setSliders],
}: Omit<ColorPickerModalProps, 'visible'> & { color: State<string>; sliders: State<boolean> }) {
  const styles = useStyles();
  const theme = useTheme();
  // Not updated with `color`: a grey has no hue, so the ring's thumb would jump.
  const [start] = useState(color);
  // Whole points, or the panel's shades end before its edge.
  const ring = Math.floor(0.7 * Math.min(0.8 * useWindowDimensions().width, MAX_WIDTH));
  const panel = Math.floor(0.7 * (ring - 2 * RING_THICKNESS));

  return (
    <ModalPanel label={tr('screens.newPost.colorPicker')} onClose={onClose} style={styles.box}>
      <View style={styles.header}>
        <Button
          appearance="ghost"
          size="tiny"
          icon={glyph('close')}
          iconStyle={{ ...headerIcon, tintColor: theme['color-danger-default'] }}
          accessibilityLabel={tr('common.close')}
          onPress={onClose}
        />
        <Button
          appearance="ghost"
          size="tiny"
          icon={glyph('checkmark-outline')}
          iconStyle={{ ...headerIcon, tintColor: theme['color-success-default'] }}
          accessibilityLabel={tr('common.done')}
          onPress={() => onDone(color)}
        />
      </View>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <ColorPicker
          value={start}
          sliderThickness={RING_THICKNESS}
          thumbSize={30}
          boundedThumb
          style={[styles.picker, { width: ring }]}
          onCompleteJS={({ hex }) => setColor(pickedColor(hex))}
        >
          <Preview hideInitialColor style={styles.preview} textStyle={styles.code} />
          <HueCircular thumbShape="pill" style={styles.ring} containerStyle={styles.insideRing}>
            <Panel1 thumbSize={20} style={[styles.shades, { width: panel, height: panel }]} />
          </HueCircular>
          <Button
            appearance="outline"
            size="small"
            icon={glyph(sliders ? 'grid-outline' : 'options-2-outline')}
            accessibilityLabel={tr(`screens.contentCreator.colors.${sliders ? 'swatches' : 'sliders'}`)}
            style={styles.mode}
            onPress={() => setSliders(!sliders)}
          />
          <View style={styles.choices}>
            {sliders ? (
              <>
                {channels.map(([name, ChannelSlider]) => (
                  <View key={name} style={styles.channel}>
                    <Text category="label" appearance="hint" style={styles.channelName}>
                      {name}
                    </Text>
                    <ChannelSlider sliderThickness={20} thumbSize={35} style={styles.slider} />
                  </View>
                ))}
                <PreviewText colorFormat="rgba" style={styles.rgba} />
              </>
            ) : (
              <Swatches colors={swatches} style={styles.swatches} swatchStyle={styles.swatch} />
            )}
          </View>
        </ColorPicker>
      </ScrollView>
    </ModalPanel>
  );
}

/** On a wider window the ring would be higher than the window. */
const MAX_WIDTH = 360;
const RING_THICKNESS = 30;
const SWATCH = 37;
const headerIcon = { width: 30, height: 30 };

const useStyles = makeStyles((theme) => ({
  box: {
    width: '80%',
    maxWidth: MAX_WIDTH,
    paddingVertical: space(2),
    backgroundColor: theme['background-basic-color-2'],
  },
  header: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space(2) },
  picker: { alignSelf: 'center', gap: space(3), paddingVertical: space(2) },
  preview: { height: 40, borderRadius: radius.small },
  code: { fontFamily: 'opensans-bold', fontWeight: 'normal', textTransform: 'uppercase' },
  ring: { width: '100%' },
  insideRing: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme['background-basic-color-2'],
  },
  shades: { alignSelf: 'center', borderRadius: space(2) },
  mode: { width: 50, alignSelf: 'center' },
  // The same height in both modes, so that the buttons stay under the finger.
  choices: { height: 4 * SWATCH + 3 * space(2), justifyContent: 'space-between' },
  swatches: { width: 5 * SWATCH + 4 * space(1), alignSelf: 'center', columnGap: space(1), rowGap: space(2) },
  swatch: {
    width: SWATCH,
    height: SWATCH,
    marginHorizontal: 0,
    marginBottom: 0,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: theme['border-basic-color-4'],
  },
  channel: { flexDirection: 'row', alignItems: 'center' },
  channelName: { width: space(5) },
  slider: { flex: 1, borderRadius: 10 },
  rgba: { color: theme['text-hint-color'], fontFamily: 'opensans-bold', fontWeight: 'normal', fontSize: 12 },
}));
