/*
 * Draws a square pitch as wide as the window and puts a round marker with name and rating on it
 * for each position that `calculatePlayerRanks` returns. Places come from a shared table of
 * coordinates, colours from the rating. The pitch is wrapped in a step of the details screen's
 * tour.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { PlayerDetails } from '../../api/generated/playerFragments';
import { pitchBackground } from '../../core/media/images';
import { calculateComponentCoordinates, calculatePlayerRanks, positionsCoordinates } from '../../game/tables';
import { PlayerDetailsCopilotScreen } from '../../tours/tours';
import { lowLine, Picture, Step, Text, ViewStep } from '../../ui';
import { statsColor } from './statsColor';

/** A pitch with the player's rating in each outfield position. */
export function PlayerRPP({ player }: { player: PlayerDetails }) {
  const { width } = useWindowDimensions();
  // Markers scale with the pitch: a window 400 wide gives circles of 44 with a radius of 22.
  const size = 0.11 * width;
  // Width is passed twice because the pitch is square. The marker size must be the one used for
  // `circle`, since the results serve directly as `left` and `top`.
  const corners = calculateComponentCoordinates(width, width, size, positionsCoordinates);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <Step context={PlayerDetailsCopilotScreen.getInstance().getContext('RatingsTab')}>
      <ViewStep role="list" style={{ width, height: width }}>
        <Picture source={pitchBackground.imageSource} fit="fill" style={StyleSheet.absoluteFill} />
        {calculatePlayerRanks(player).map(({ position, value }) => {
          // Gets the value before rounding, while the text shows it rounded: 84.6 reads 85 but is
          // coloured as 84.6.
          const { fill, ink } = statsColor(value);
          // The optional access means that a position missing from the table leaves the offsets
          // undefined instead of throwing.
          const place = { left: corners[position]?.x, top: corners[position]?.y };
          return (
            <View
              key={position}
              role="listitem"
              style={[styles.marker, circle, place, { backgroundColor: fill }]}
            >
              <Text category="s2" style={[lowLine(0.27 * size, 0.3 * size), { color: ink }]}>
                {position}
              </Text>
              <Text category="label" style={[styles.rating, { color: ink }]}>
                {Math.round(value)}
              </Text>
            </View>
          );
        })}
      </ViewStep>
    </Step>
  );
}

const styles = StyleSheet.create({
  marker: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'white',
  },
  rating: lowLine(15, 16),
});
