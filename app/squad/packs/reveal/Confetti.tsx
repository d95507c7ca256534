/*
 * Draws a layer of confetti over its parent, driven by a clock that the parent owns. The pieces
 * are made once, and each then computes its own position from the clock in an animated style, so a
 * frame needs no React render.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { movingStyle } from '../../../platform/views/styles';
import { makePieces, type Piece, pieceAt } from './confettiFlight';

interface Props {
  colors: readonly string[];
  /** The milliseconds since the page opened. */
  clock: SharedValue<number>;
}

export function Confetti({ colors, clock }: Props) {
  const window = useWindowDimensions();
  // The initializer runs only on the first render. Making the pieces again on a later render would
  // give them new random paths in mid-flight, so a resized window keeps the old ones.
  const [pieces] = useState(() => makePieces(colors, window));
  return (
    <View aria-hidden testID="confetti" style={StyleSheet.absoluteFill}>
      {pieces.map((piece, index) => (
        <FlyingPiece key={index} piece={piece} clock={clock} />
      ))}
    </View>
  );
}

function FlyingPiece({ piece, clock }: { piece: Piece } & Pick<Props, 'clock'>) {
  // Scaling the height by a cosine squeezes the piece flat and mirrors it as it rotates, which
  // looks like tumbling.
  const flight = useAnimatedStyle(() => {
    const { x, y, angle, opacity } = pieceAt(piece, clock.get());
    return {
      opacity,
      transform: [
        { translateX: x },
        { translateY: y },
        { rotate: `${angle}rad` },
        { scaleY: Math.cos(1.7 * angle) },
      ],
    };
  });
  return <Animated.View style={[styles.piece, piece.size, { backgroundColor: piece.color }, flight]} />;
}

const styles = StyleSheet.create({ piece: { position: 'absolute', borderRadius: 1, ...movingStyle } });
