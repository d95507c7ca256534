/*
 * Builds a long list of short cards for measuring how it scrolls. The players and row numbers are
 * made once, when the module loads, so that this work stays out of the rendering, and each row
 * cuts its own cards out of the shared array.
 */
import { StyleSheet, View } from 'react-native';

import { LightCard } from '../../app/cards/LightCard';
import { ShortCard } from '../../app/cards/ShortCard';
import { space } from '../../app/core/theme/metrics';
import { Postponed } from '../../app/ui';
import { BenchList } from '../BenchList';
import { sampleNames, samplePlayer } from './samplePlayers';

const CARDS = 500;
const PER_ROW = 3;
const size = { width: 130, height: 160 };

/**
 * The eight samples take turns, while the changes give each card its own portrait number and a
 * rating from 60 to 99: card 39 gets 99, and card 40 gets 60 again. Even the sample without a face
 * receives a portrait this way.
 */
const slots = Array.from({ length: CARDS }, (_, index) => {
  const player = samplePlayer(sampleNames[index % sampleNames.length]!, '25', {
    person: index,
    rating: 60 + (index % 40),
  });
  return { player, position: player.position };
});
/**
 * 500 cards in threes make 167 rows, and the last row has only two cards, because `slice` stops at
 * the end of the array.
 */
const rows = Array.from({ length: Math.ceil(CARDS / PER_ROW) }, (_, index) => index);

function renderRow(row: number) {
  return (
    <View style={styles.row}>
      {slots.slice(row * PER_ROW, (row + 1) * PER_ROW).map((slot, column) => (
        <Postponed
          key={column}
          of={slot}
          style={size}
          standIn={<LightCard short player={slot.player} {...size} />}
        >
          <ShortCard player={slot} cardWidth={size.width} cardHeight={size.height} />
        </Postponed>
      ))}
    </View>
  );
}

/** For `npm run bench:lists`: the short card with the most elements, each with another face. */
export function CardListBench() {
  return <BenchList rows={rows} renderRow={renderRow} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: space(1) },
});
