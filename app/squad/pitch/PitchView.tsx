import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { AsyncTaskComponent } from '../../core/errors/AsyncTaskComponent';
import type { KoviraError } from '../../core/errors/KoviraError';
import { oldScreenTitleBackground, screenTitleBackground } from '../../core/media/images';
import {
  formatPlayerStat,
  isStarter,
  positionIndex,
  priceDifference,
  slotPosition,
  STARTERS,
  type Formation,
  type FormationLinks,
} from '../../game/tables';
import { tr } from '../../i18n/tr';
import { afterInteractions } from '../../platform/interactions';
import { leftToRight } from '../../platform/views/styles';
import { BallActivityIndicator, Picture, type PictureSource } from '../../ui';
import type { SquadCard } from '../model/squadCard';
import { Bench, useBenchSlide } from './Bench';
import { Field } from './Field';
import { layers } from './layers';
import { Manager, type ManagerInputs } from './Manager';
import { MarkedCard } from './MarkedCard';
import { MovingCard } from './MovingCard';
import { ChemistryButton, FormationButton } from './PitchButtons';
import {
  type CardSize,
  dropTarget,
  fittingCardSize,
  isInSight,
  layOutPitch,
  type PitchLayout,
  type Size,
} from './pitchLayout';
import { type OnSwap, useOptimisticSwap } from './useOptimisticSwap';

export interface PitchViewProps extends ManagerInputs {
  formation: Formation;
  connections: FormationLinks;
  /** Their chemistry must be calculated already. */
  cards: readonly SquadCard[];
  newChemistry: boolean;
  renderPlayer: (cardWidth: number, cardHeight: number, card: SquadCard) => ReactNode;
  /** If false, only the cards on the bench take touches. */
  editable?: boolean;
  /** A still picture: no bench, no buttons, no dragging. */
  shareMode?: boolean;
  /** An editable fantasy squad shows what each card has gained or lost on `platform`. */
  fantasy?: boolean;
  platform?: string | null;
  showManager?: boolean;
  /** By default, the pitch fills the available space. */
  size?: Size;
  calcCardSize?: (pitchWidth: number) => CardSize;
  backgroundSource?: PictureSource;
  transparentBackground?: boolean;
  hidePositions?: boolean;
  hideChemistry?: boolean;
  pending?: boolean;
  error?: KoviraError | null;
  onAdd?: (slot: number) => void;
  onPress?: (card: SquadCard) => void;
  /** Called once for each drop, when the card has landed. */
  onSwap?: OnSwap;
  onChangeFormation?: () => void;
  onShowChemistryList?: () => void;
}

export const pitchGround = (newChemistry: boolean): PictureSource =>
  (newChemistry ? screenTitleBackground : oldScreenTitleBackground).imageSource;

type LaidOut = PitchViewProps & { layout: PitchLayout };

/** Renders a squad on its pitch. It reports what the user does and changes nothing itself. */
export function PitchView(props: PitchViewProps) {
  const { formation, newChemistry, calcCardSize, shareMode } = props;
  const [measured, setMeasured] = useState<Size>();
  const size = props.size ?? measured;
  const layout = size && layOutPitch(formation, size, calcCardSize?.(size.width) ?? fittingCardSize(size));
  const background = props.backgroundSource ?? pitchGround(newChemistry);

  return (
    <View
      testID="pitch"
      style={[styles.pitch, props.size ?? styles.filling, !shareMode && styles.clipped]}
      onLayout={({
        nativeEvent: {
          layout: { width, height },
        },
      }) => {
        // In the browser, a screen that another one covers measures 0.
        if (width > 0 && height > 0) afterInteractions(() => setMeasured({ width, height }));
      }}
    >
      <AsyncTaskComponent error={props.error} />
      {!props.transparentBackground && (
        <Picture source={background} fit="fill" style={StyleSheet.absoluteFill} />
      )}
      {layout && (
        <>
          {props.showManager && (
            <Manager {...props} cardWidth={layout.cardWidth} cardHeight={layout.cardHeight} />
          )}
          {shareMode ? <StillCards {...props} layout={layout} /> : <LiveCards {...props} layout={layout} />}
        </>
      )}
      {props.pending && (
        <View style={styles.pending}>
          <BallActivityIndicator refreshHeight={100} />
        </View>
      )}
    </View>
  );
}

const showsChemistry = (card: SquadCard, { hideChemistry }: PitchViewProps) =>
  !hideChemistry && isStarter(card);

/** Returns the label for screen readers, which replaces everything drawn on and under the card. */
function cardName(card: SquadCard, props: PitchViewProps): string {
  const { player, position, chemistry = 0 } = card;
  const place = slotPosition(card, props.formation) ?? position;
  const parts = [player.name, formatPlayerStat(player.rating), place];
  if (showsChemistry(card, props)) parts.push(`${tr('screens.squads.chemistry')} ${chemistry}`);
  return parts.join(', ');
}

function renderCard(card: SquadCard, props: LaidOut) {
  const { cardWidth, cardHeight } = props.layout;
  return (
    <MarkedCard
      {...{ card, cardWidth, cardHeight }}
      showChemistry={props.newChemistry && showsChemistry(card, props)}
      priceDifference={props.fantasy && props.editable ? priceDifference(card, props.platform) : 0}
    >
      {props.renderPlayer(cardWidth, cardHeight, card)}
    </MarkedCard>
  );
}

function StillCards(props: LaidOut) {
  return (
    <>
      <Field {...props} />
      {props.cards.filter(isStarter).map((card) => (
        <Pressable
          key={card.player.id}
          role="button"
          aria-label={cardName(card, props)}
          disabled={!props.editable}
          onPress={() => props.onPress?.(card)}
          style={[styles.still, props.layout.placements[positionIndex(card.squadPosition)]]}
        >
          {renderCard(card, props)}
        </Pressable>
      ))}
    </>
  );
}

function LiveCards(props: LaidOut) {
  const { layout, cards, editable = false, newChemistry } = props;
  const bench = useBenchSlide(layout.benchHeight);
  const swap = useOptimisticSwap(cards, props.onSwap);

  return (
    <>
      <Field {...props} benchHidden={bench.hidden} />
      {cards.map((card) => {
        const slot = swap.shownSlot(card);
        const place = layout.placements[slot];
        if (!place) return null;
        const onBench = slot >= STARTERS;
        const inSight = isInSight(slot, bench.hidden);
        return (
          <MovingCard
            key={card.player.id}
            {...place}
            label={cardName(card, props)}
            onBench={onBench}
            benchOffset={bench.offset}
            inSight={inSight}
            draggable={inSight && (onBench || editable)}
            onDrop={(corner) => swap.begin(card, dropTarget(layout, corner, bench.hidden))}
            onLanded={() => swap.finish(card)}
            onPress={() => props.onPress?.(card)}
          >
            {renderCard(card, props)}
          </MovingCard>
        );
      })}
      {editable && (
        <FormationButton
          fantasy={props.fantasy}
          atTop={newChemistry}
          disabled={!newChemistry && !bench.hidden}
          onPress={props.onChangeFormation}
        />
      )}
      {newChemistry && cards.length > 0 && (
        <ChemistryButton disabled={!bench.hidden} onPress={props.onShowChemistryList} />
      )}
      <Bench {...bench} layout={layout} cards={cards} onAdd={props.onAdd} />
    </>
  );
}

const styles = StyleSheet.create({
  // Drags are measured from the left, also in right-to-left languages.
  pitch: { ...leftToRight, userSelect: 'none' },
  filling: { flex: 1, alignSelf: 'stretch' },
  clipped: { overflow: 'hidden' },
  still: { position: 'absolute' },
  pending: {
    position: 'absolute',
    top: 10,
    left: 0,
    right: 0,
    zIndex: layers.pending,
    pointerEvents: 'none',
  },
});
