import { memo } from 'react';
// oxlint-disable-next-line no-restricted-imports -- a card knows no theme; font scaling is off below
import { StyleSheet, Text, type TextStyle } from 'react-native';

export interface CardTextStyle extends Pick<TextStyle, 'fontFamily' | 'color' | 'textAlign' | 'opacity'> {
  fontSize: number;
  /** The font size when absent. */
  lineHeight?: number;
}

interface Props extends CardTextStyle {
  children: string;
  /** Cuts a text that is too long with an ellipsis. */
  oneLine?: boolean;
}

interface Fit {
  /** Of the size that the design asks for. */
  scale: number;
  /** How far the capitals are raised, in font sizes, to stand in the middle of their line. */
  lift: number;
}

// These fonts run large for their size: at full size the stat columns of the designs run into each other.
const fits: Record<string, Fit> = {
  CardDisplay: { scale: 0.92, lift: 0.05 },
  BarlowCondensed: { scale: 0.93, lift: 0.02 },
  DINPro: { scale: 0.85, lift: -0.03 },
  Knul: { scale: 0.8, lift: -0.03 },
  opensans: { scale: 0.86, lift: 0 },
};

export const CardText = memo(function CardText({
  children,
  oneLine,
  fontSize,
  lineHeight = fontSize,
  ...look
}: Props) {
  // A card whose room is not measured yet has no size, and Android crashes on a font without one.
  if (!(fontSize > 0)) return null;
  const { scale, lift } = fits[look.fontFamily?.split('-')[0] ?? ''] ?? { scale: 1, lift: 0 };
  // So tight a line would cut the accent off "É": the text is drawn in a tall one, and margins give the room back.
  const drawnHeight = fontSize * 1.6;
  return (
    <Text
      allowFontScaling={false}
      numberOfLines={oneLine ? 1 : undefined}
      style={[
        styles.text,
        {
          ...look,
          fontSize: fontSize * scale,
          top: -fontSize * lift,
          lineHeight: drawnHeight,
          height: drawnHeight,
          marginVertical: (lineHeight - drawnHeight) / 2,
        },
      ]}
    >
      {children}
    </Text>
  );
});

// The tall line would otherwise take the taps of the elements above and below it.
const styles = StyleSheet.create({ text: { pointerEvents: 'none', userSelect: 'none' } });
