/*
 * Sizes a card from the window and the space left on the screen, and lets the caller draw it
 * through the function `children`. Each layout of the stage updates the available height and so
 * the card's size.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { getCardAspectRation } from '../../cards/cardGeometry';
import { calculateViewSize, type Size } from '../../core/geometry';
import { space } from '../../core/theme/metrics';
import { Text } from '../../ui';

interface CardStageProps {
  hint: string;
  season: string;
  tiny?: boolean;
  children(card: Size): ReactNode;
}

/** A hint, and below it a card as large as the screen's other controls allow. */
export function CardStage({ hint, season, tiny, children }: CardStageProps) {
  const screen = useWindowDimensions();
  // Infinite until the first layout, so at first only the window limits the card.
  const [availableHeight, setAvailableHeight] = useState(Infinity);
  // In a window of 400 by 800 with a stage 500 high, this is min(560, 500) = 500, and the card
  // must fit into 320 by 500.
  const height = Math.min(0.7 * screen.height, availableHeight);
  return (
    <>
      <Text category="c1" appearance="hint" style={styles.hint}>
        {hint}
      </Text>
      <View
        style={styles.stage}
        onLayout={({ nativeEvent: { layout } }) => setAvailableHeight(layout.height)}
      >
        {children(calculateViewSize(0.8 * screen.width, height, getCardAspectRation(season, tiny)))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  hint: { width: '80%', alignSelf: 'center', textAlign: 'center' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', marginVertical: space(2) },
});
