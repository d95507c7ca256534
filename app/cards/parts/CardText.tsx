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

export function CardText({ children, oneLine, fontSize, lineHeight = fontSize, ...look }: Props) {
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
          fontSize,
          lineHeight: drawnHeight,
          height: drawnHeight,
          marginVertical: (lineHeight - drawnHeight) / 2,
        },
      ]}
    >
      {children}
    </Text>
  );
}

// The tall line would otherwise take the taps of the elements above and below it.
const styles = StyleSheet.create({ text: { pointerEvents: 'none', userSelect: 'none' } });
