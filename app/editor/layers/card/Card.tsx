import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OnCardPress } from '../../../cards/cardInputs';
import { RegularCard } from '../../../cards/RegularCard';
import { ShortCard } from '../../../cards/ShortCard';
import { calculateViewSize, type Size } from '../../../core/geometry';
import { NotCaptured } from '../../../platform/media/NotCaptured';
import { Spinner } from '../../../platform/views/Spinner';
import { aspectRatioOf } from '../../model/card/cardLayers';
import { iconMode } from '../../model/card/playerCard';
import type { PlayerCard } from '../../model/layers';

interface CardProps extends Size {
  card: PlayerCard;
  /** Leaves out the badges at the right edge. */
  infoDisabled?: boolean;
  opacity?: number;
  loading?: boolean;
  onEditCard?: OnCardPress;
  onSetImageSize?: (isSquare: boolean) => void;
}

/** A card in the middle of a box. It keeps its aspect ratio, or its elements would miss the art. */
export const Card = memo(function Card(props: CardProps) {
  const { card, opacity = 1 } = props;
  const { player, chemistryStyle, cardLabels, emptyImage, squadCard, ...flags } = card;
  const { width, height } = calculateViewSize(props.width, props.height, aspectRatioOf(card));
  const common = {
    ...flags,
    emptyAvatar: emptyImage,
    iconMode: iconMode(card),
    showFirstOwner: true,
    hideAltPositions: props.infoDisabled,
    onPress: props.onEditCard,
    onSetImageSize: props.onSetImageSize,
  };
  return (
    <View style={[styles.centred, { width: props.width, height: props.height }]}>
      <View needsOffscreenAlphaCompositing={opacity < 1} style={{ opacity }}>
        {squadCard ? (
          <ShortCard
            {...common}
            player={{ player, position: player.position, chemistryStyle }}
            cardWidth={width}
            cardHeight={height}
            username
            fullAvatar
          />
        ) : (
          <RegularCard
            {...pickLabels(cardLabels)}
            {...common}
            {...{ player, width, height }}
            chemistry={chemistryStyle}
            alignCenter
          />
        )}
      </View>
      {props.loading && (
        <NotCaptured style={[styles.centred, styles.loading]}>
          <Spinner color="white" size="small" />
        </NotCaptured>
      )}
    </View>
  );
});

/** Drops all but labels. Another user's template may hold any names, and they would become props. */
const pickLabels = (labels: PlayerCard['cardLabels']) =>
  Object.fromEntries(Object.entries(labels).filter(([name]) => name.endsWith('Label')));

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  loading: { position: 'absolute', width: 50, height: 50, borderRadius: 5, backgroundColor: '#000000A0' },
});
