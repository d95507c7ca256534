import type { ReactNode } from 'react';
import { View } from 'react-native';

interface Props<Length> {
  width: Length;
  height: Length;
  /** A share of the height. Without it, the card has no box around it. */
  paddingMultiplier: number | undefined;
  children: (width: Length, height: Length) => ReactNode;
}

/** Centres a card in its box. The card shrinks by the padding once, not once for each side. */
export function CardPadding<Length extends number | undefined>(props: Props<Length>) {
  const { width, height, paddingMultiplier, children } = props;
  if (paddingMultiplier === undefined) return children(width, height);
  const padding = (height ?? 0) * paddingMultiplier;
  const shrunk = (length: Length) => (length ? length - padding : length) as Length;
  return (
    <View
      style={{
        width: width || undefined,
        height: height || undefined,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {children(shrunk(width), shrunk(height))}
    </View>
  );
}
