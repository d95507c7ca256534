import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { RegularCard } from '../../cards/RegularCard';
import { Position } from '../../cards/slots/Position';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { CardOption } from '../../game/enums';
import { playerPrice } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { BallActivityIndicator, Button, glyph } from '../../ui';
import { ButtonsBar } from '../details/ButtonsBar';
import { CardIcon } from '../details/CardIcon';
import { PlayerPrice } from '../list/PlayerPrice';
import type { CompareColumn } from './useCompareColumn';

interface Props {
  column: CompareColumn;
  onAddPlayer(): void;
  onChemistry(): void;
}

const TOP_ROW_HEIGHT = 40;

/** The header of a column: the card with its price and versions, or an empty slot for one. */
export const PlayerCompareSlot = observer(function PlayerCompareSlot({
  column,
  onAddPlayer,
  onChemistry,
}: Props) {
  const width = Math.floor(useWindowDimensions().width / 2.5);
  const height = 1.397 * width;
  const { player, loading } = column;
  const { platform } = rootStore.profile;

  if (!player || loading) {
    return (
      <View style={[styles.card, styles.empty]}>
        <Position cardWidth={width} cardHeight={height} onPress={onAddPlayer} />
        {loading && (
          <View style={styles.loader}>
            <BallActivityIndicator refreshHeight={100} />
          </View>
        )}
      </View>
    );
  }

  return (
    <>
      <View style={styles.topRow}>
        <ButtonsBar dynamic buttons={[{ title: tr('screens.squads.chemistry'), onClick: onChemistry }]} />
        <PlayerPrice
          platform={platform}
          untradeable={player.untradeable}
          price={playerPrice(player, platform)}
        />
      </View>
      <View style={styles.card}>
        <RegularCard
          player={player}
          width={width}
          height={height}
          chemistry={column.preview.style}
          showFirstOwner={false}
          onPress={{ [CardOption.Chemistry]: onChemistry }}
        />
        <Button
          size="tiny"
          status="basic"
          icon={glyph('close-outline')}
          aria-label={`${tr('common.emptyOption')} ${player.shortname}`}
          onPress={column.remove}
          style={styles.remove}
        />
      </View>
      <View style={styles.versions}>
        {column.versions.map(({ id, rating, playerVersion }) => (
          <CardIcon
            key={id}
            value={rating}
            version={playerVersion}
            sizeMultiplier={0.6}
            selected={id === player.id}
            onPress={() => column.changeVersion(id)}
          />
        ))}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  topRow: {
    height: TOP_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(1),
  },
  card: { alignSelf: 'center' },
  empty: { marginTop: TOP_ROW_HEIGHT },
  loader: { position: 'absolute', inset: 0, justifyContent: 'center', pointerEvents: 'none' },
  remove: { position: 'absolute', top: space(1), right: -space(1), borderRadius: 14 },
  versions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space(3) },
});
