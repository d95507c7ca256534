/*
 * Draws the layer of the pitch that lies under the cards. The layout supplies the coordinates, the
 * formation supplies the slots, and the cards decide which slots are covered and what the labels
 * say. `newChemistry` switches between two looks: the old one has links between the slots and a
 * chemistry number in the label, while the new one has neither and colours the label instead.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { Position } from '../../cards/slots/Position';
import { imageBelowThumb, imageSquadSlot } from '../../core/media/images';
import { cardInSlot, type Formation, type FormationLinks } from '../../game/tables';
import { lowLine, Picture, Text } from '../../ui';
import type { SquadCard } from '../model/squadCard';
import { layers } from './layers';
import { getLinks, isInSight, type PitchLayout } from './pitchLayout';

interface FieldProps {
  layout: PitchLayout;
  formation: Formation;
  connections: FormationLinks;
  cards: readonly SquadCard[];
  newChemistry: boolean;
  /**
   * Removes only the labels. The slots stay and can still be pressed.
   */
  hidePositions?: boolean;
  /**
   * Removes the links and also the number in the old label, which then shows the position alone.
   */
  hideChemistry?: boolean;
  /**
   * Passed on to `isInSight`, which decides whether a slot can be pressed. A parent that leaves it
   * out gets a bench that counts as hidden.
   */
  benchHidden?: boolean;
  /**
   * Without this callback the slots get no press handler.
   */
  onAdd?: (slot: number) => void;
}

/** The formation without its cards: the links, and each slot with its label. */
export function Field({
  layout,
  formation,
  connections,
  cards,
  newChemistry,
  hidePositions,
  hideChemistry,
  benchHidden = true,
  onAdd,
}: FieldProps) {
  // The links come first in the tree, so that the slots are painted over them. They are computed
  // only when they are shown.
  const { width, height, cardWidth, cardHeight } = layout;
  return (
    <>
      {!newChemistry && !hideChemistry && (
        <Svg aria-hidden width={width} height={height} style={styles.links}>
          {getLinks(layout, connections, cards).map(({ color, ...ends }, key) => (
            <Line key={key} {...ends} stroke={color} strokeWidth={4} strokeLinecap="round" />
          ))}
        </Svg>
      )}
      {formation.cards.map(({ id, pos }) => {
        // A formation's `id` is both the slot number of a card and the index into the placements,
        // so these three must keep the same numbering. An empty slot gives undefined.
        const card = cardInSlot(cards, id);
        return (
          <Fragment key={id}>
            <View testID={`slot-${id}`} style={[styles.slot, layout.placements[id]]}>
              <Position
                cardWidth={cardWidth}
                cardHeight={cardHeight}
                label={`+ ${pos}`}
                covered={!!card}
                disabled={!isInSight(id, benchHidden)}
                onPress={onAdd && (() => onAdd(id))}
              />
            </View>
            {!hidePositions && (
              // Screen readers already get the position from the card or from the button that adds one.
              <View aria-hidden style={[styles.labelRoom, layout.placements[id], { width: cardWidth }]}>
                <SlotLabel {...{ pos, card, cardHeight, newChemistry, hideChemistry }} />
              </View>
            )}
          </Fragment>
        );
      })}
    </>
  );
}

interface SlotLabelProps {
  pos: string;
  card: SquadCard | undefined;
  cardHeight: number;
  newChemistry: boolean;
  hideChemistry?: boolean;
}

/**
 * All sizes derive from the card's height, so that the label scales with the pitch.
 */
function SlotLabel({ pos, card, cardHeight, newChemistry, hideChemistry }: SlotLabelProps) {
  // A card 140 high gets a plate 40 high and 56 wide.
  const height = cardHeight / 3.5;
  // For that card the old plate starts at 140 - 20 = 120 and straddles the card's lower edge,
  // while the new one starts at 133 and hangs almost entirely below it. A card without a chemistry
  // value counts as 0, but an empty slot shows no number. In the new look, yellow marks a card in
  // a wrong position.
  const { plate, top, text, textTop, fontSize, color } = newChemistry
    ? {
        plate: imageSquadSlot,
        top: 0.95 * cardHeight,
        text: pos,
        textTop: 0.35 * height,
        fontSize: 0.1 * cardHeight,
        color: card?.wrongPosition ? '#F9EC0B' : '#5FA7DA',
      }
    : {
        plate: imageBelowThumb,
        top: cardHeight - height / 2,
        text: card && !hideChemistry ? `${pos} ${card.chemistry ?? 0}` : pos,
        textTop: height / 2 + 1,
        fontSize: cardHeight / 12,
        color: 'white',
      };
  return (
    <View style={{ top, height, width: 1.4 * height }}>
      <Picture source={plate.imageSource} fit="fill" style={StyleSheet.absoluteFill} />
      <Text
        category="label"
        style={[styles.text, lowLine(fontSize, 1.1 * fontSize), { top: textTop, color }]}
      >
        {text}
      </Text>
    </View>
  );
}

/**
 * The links and the label rooms let touches through. The labels lie above the slots and would
 * otherwise take presses meant for them.
 */
const styles = StyleSheet.create({
  links: { position: 'absolute', left: 0, top: 0, pointerEvents: 'none' },
  slot: { position: 'absolute' },
  labelRoom: { position: 'absolute', alignItems: 'center', zIndex: layers.labels, pointerEvents: 'none' },
  // Wider than its plate, so that "CDM 10" never wraps.
  text: { position: 'absolute', left: '-25%', right: '-25%', textAlign: 'center' },
});
