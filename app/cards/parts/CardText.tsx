import { memo } from 'react';
// oxlint-disable-next-line no-restricted-imports -- cards don't use the theme; font scaling is off below
import { StyleSheet, Text, type TextStyle } from 'react-native';

export interface CardTextStyle extends Pick<TextStyle, 'fontFamily' | 'color' | 'textAlign' | 'opacity'> {
  fontSize: number;
  /** Defaults to the font size. */
  lineHeight?: number;
}

interface Props extends CardTextStyle {
  children: string;
  /** Cuts a text that is too long with an ellipsis. */
  oneLine?: boolean;
}

interface Fit {
  /** A share of the font size in the layout. */
  scale: number;
  /** How far the capitals are raised to be centred in their line, as a share of the font size. */
  lift: number;
}

// These fonts look large for their size. Without scaling, the two columns of stats would overlap.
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
  // A card that is not measured yet has size 0, and Android crashes on a font of size 0.
  if (!(fontSize > 0)) return null;
  const { scale, lift } = fits[look.fontFamily?.split('-')[0] ?? ''] ?? { scale: 1, lift: 0 };
  // The layout's line height would cut off the accent of "É". So the line is taller, and negative margins
  // make up for it.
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
