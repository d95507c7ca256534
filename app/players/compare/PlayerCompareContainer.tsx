import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { PlayerDetails } from '../../api/generated/playerFragments';
import type { ScreenProps } from '../../core/navigation/feature';
import { pickPlayer } from '../../core/navigation/pickPlayer';
import { space } from '../../core/theme/metrics';
import { ChemistryStyleSelector } from '../stats/ChemistryStyleSelector';
import { PlaystyleCompare } from '../stats/Playstyles';
import { playerAttributes } from '../stats/statGroups';
import { StatsBlock } from '../stats/StatsBlock';
import { type TraitRows, Traits } from '../stats/Traits';
import { PlayerCompareSlot } from './PlayerCompareSlot';
import { useCompareColumn } from './useCompareColumn';

type Side = 'left' | 'right';

const sides = ['left', 'right'] as const;

const traitRows: TraitRows = [
  ['totalStats', 'cardStats'],
  ['height', 'weight'],
];

/** The screen consists of rows, so that both sides stay aligned when one has more versions or playstyles. */
function Row({ cell }: { cell: (side: Side) => ReactNode }) {
  return (
    <View style={styles.row}>
      {sides.map((side) => (
        <View key={side} style={styles.cell}>
          {cell(side)}
        </View>
      ))}
    </View>
  );
}

function StatsViewVertical({ player, rival }: { player: PlayerDetails; rival?: PlayerDetails }) {
  const groups = rival ? playerAttributes(rival, player) : playerAttributes(player);
  return (
    <View style={styles.stats}>
      {Object.entries(groups).map(([face, group]) => (
        <StatsBlock key={face} {...group} />
      ))}
    </View>
  );
}

export function PlayerCompareContainer({ navigation, route }: ScreenProps<'playerCompare'>) {
  const columns = { left: useCompareColumn(route.params), right: useCompareColumn() };
  const [selectorSide, setSelectorSide] = useState<Side>();
  const selecting = selectorSide && columns[selectorSide];

  const playerOn = (side: Side) => (columns[side].loading ? undefined : columns[side].player);
  const ifFilled = (draw: (player: PlayerDetails, rival?: PlayerDetails) => ReactNode) => (side: Side) => {
    const player = playerOn(side);
    return player && draw(player, playerOn(side === 'left' ? 'right' : 'left'));
  };

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Row
          cell={(side) => (
            <PlayerCompareSlot
              column={columns[side]}
              onAddPlayer={() => pickPlayer(navigation, {}, ({ player }) => columns[side].load(player))}
              onChemistry={() => setSelectorSide(side)}
            />
          )}
        />
        <Row
          cell={ifFilled((player) => (
            <PlaystyleCompare player={player} />
          ))}
        />
        <Row
          cell={ifFilled((player) => (
            <Traits player={player} rows={traitRows} />
          ))}
        />
        <Row
          cell={ifFilled((player, rival) => (
            <StatsViewVertical player={player} rival={rival} />
          ))}
        />
      </ScrollView>
      <ChemistryStyleSelector
        isVisible={selecting !== undefined}
        chemistry={selecting?.preview.style ?? null}
        onApply={(preview) => {
          selecting?.setPreview(preview);
          setSelectorSide(undefined);
        }}
        onClose={() => setSelectorSide(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: space(3), paddingBottom: space(6) },
  row: { flexDirection: 'row', gap: space(4), paddingHorizontal: space(3) },
  cell: { flex: 1 },
  stats: { gap: space(7) },
});
