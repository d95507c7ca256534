/*
 * Builds the contents of the player sheet from a card and a set of handlers, without changing the
 * squad itself. A frame with arrows surrounds whatever it is given, and separate components fill
 * it for a slot with a card and for an empty one. Taps go to the handlers in the actions object,
 * which arrive ready bound to the card. Both kinds of slot use the same plate and card size, so
 * moving between them keeps the picture in proportion.
 */
import { type ComponentRef, type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PlayerList } from '../../api/generated/playerFragments';
import type { PartActions } from '../../cards/cardInputs';
import { RegularCard } from '../../cards/RegularCard';
import { PlayerChemistry } from '../../cards/slots/PlayerChemistry';
import { Position } from '../../cards/slots/Position';
import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { inheritFocus } from '../../platform/views/focus';
import { PlayerInfo, type PlayerInfoActions } from '../../players/details/PlayerInfo';
import { Icon, MenuButton, type MenuItem, Touchable } from '../../ui';
import type { SquadCard } from '../model/squadCard';
import { CardPosition } from './CardPosition';
import { CardVersions } from './CardVersions';
import { InitialPrice } from './InitialPrice';
import { PositionSelector } from './PositionSelector';
import { displayedPlayer, positionChoices } from './shownCard';

/**
 * Used for the card and for the empty slot alike; change width and height together, or the
 * proportions of both will shift.
 */
const CARD_WIDTH = 171.732;
const CARD_HEIGHT = 240;

interface SlotProps {
  newChemistry: boolean;
  /** The text on the plate. */
  label: string;
}

/**
 * Extends the handlers of PlayerInfo, so that CardDetails can spread the whole object into that
 * component.
 */
export interface CardActions extends PlayerInfoActions {
  menuItems: MenuItem[];
  /**
   * Handlers by part of the card. An entry can be undefined, as the chemistry style is in a
   * fantasy squad.
   */
  onPress: PartActions;
  changePlayerVersion(version: PlayerList): void;
  /** Undefined where the slot decides the position, and on a squad that can't be edited. */
  onSelected?(position: string): void;
}

interface CardProps {
  card: SquadCard;
  actions: CardActions;
}

interface SlotDetailsProps {
  /**
   * Rendered outside the row of arrows, while the children sit between the two arrows.
   */
  above: ReactNode;
  onPrevious(): void;
  onNext(): void;
  children: ReactNode;
}

/** The player sheet's content for one slot. The arrows stay while the rest changes. */
export function SlotDetails({ above, onPrevious, onNext, children }: SlotDetailsProps) {
  return (
    <View style={styles.sheet}>
      {above}
      <View style={styles.arrows}>
        <Touchable aria-label={tr('common.previous')} onPress={onPrevious} style={styles.arrow}>
          <Icon name="arrow-ios-back-outline" width={40} height={40} />
        </Touchable>
        {children}
        <Touchable aria-label={tr('common.next')} onPress={onNext} style={styles.arrow}>
          <Icon name="arrow-ios-forward-outline" width={40} height={40} />
        </Touchable>
      </View>
    </View>
  );
}

interface CardDetailsProps extends CardProps, SlotProps {
  platform: string;
  showPurchase: boolean;
}

/**
 * Shows the card in the left half and the player's data in the rest. Within the stand the order of
 * rendering matters: the plate comes first so that the card covers its upper edge, and the badge
 * comes last so that it lies on top. The badge takes no pointer events, so a tap on it reaches the
 * card. It appears only with newChemistry, and a missing chemistry counts as 0.
 */
export function CardDetails({
  card,
  actions,
  newChemistry,
  label,
  platform,
  showPurchase,
}: CardDetailsProps) {
  // PlayerInfo gets this player unchanged, while the card gets the result of displayedPlayer,
  // which can carry another position and the design of a reward.
  const { player, wrongPosition } = card;
  return (
    <View style={styles.halves}>
      <View style={styles.cardHalf}>
        {showPurchase && <InitialPrice card={card} platform={platform} />}
        <View style={styles.stand}>
          <CardPosition text={label} newChemistry={newChemistry} wrongPosition={wrongPosition} />
          <RegularCard
            player={displayedPlayer(card)}
            width={CARD_WIDTH}
            height={CARD_HEIGHT}
            chemistry={card.chemistryStyle}
            showFirstOwner
            onPress={actions.onPress}
          />
          {newChemistry && (
            <View style={styles.badge}>
              <PlayerChemistry
                value={card.chemistry ?? 0}
                wrongPosition={wrongPosition}
                style={styles.stars}
              />
            </View>
          )}
        </View>
      </View>
      <PlayerInfo {...actions} player={player} platform={platform} style={styles.info} />
    </View>
  );
}

/**
 * Offers other versions, other positions and the menu for a filled slot. The selector renders
 * nothing if there are fewer than two positions. Menu buttons use their title as key, so titles
 * must differ within a menu.
 */
export function CardChoices({ card, actions, newChemistry }: CardProps & { newChemistry: boolean }) {
  // The id belongs to one version of the footballer, not to the footballer, which is how
  // CardVersions can mark the current one among those of the season.
  const { id, season } = card.player;
  return (
    <Middle>
      <CardVersions playerId={id} season={season} onPress={actions.changePlayerVersion} />
      <PositionSelector
        current={card.position}
        choices={positionChoices(card, newChemistry)}
        onSelected={actions.onSelected}
      />
      <View style={styles.menu}>
        {actions.menuItems.map((item) => (
          <MenuButton key={item.title} item={item} style={styles.menuButton} />
        ))}
      </View>
    </Middle>
  );
}

/**
 * Keeps the stand and the plate of a filled slot, but puts a placeholder that calls onAdd in place
 * of the card. There is no card to be out of position, so the plate gets no such flag.
 */
export function EmptyCardComponent({ newChemistry, label, onAdd }: SlotProps & { onAdd(): void }) {
  return (
    <Middle>
      <View style={styles.stand}>
        <CardPosition text={label} newChemistry={newChemistry} />
        <Position cardWidth={CARD_WIDTH} cardHeight={CARD_HEIGHT} onPress={onAdd} />
      </View>
    </Middle>
  );
}

/** After a card is removed by keyboard, the focus goes to the button that adds another. */
function Middle({ children }: { children: ReactNode }) {
  const view = useRef<ComponentRef<typeof View>>(null);
  // Runs once for each mount, when the ref is already set and before the next paint. Swapping
  // CardChoices for EmptyCardComponent mounts a new Middle, because the parent's type differs, and
  // so the effect runs again.
  useLayoutEffect(() => inheritFocus(view.current), []);
  return (
    <View ref={view} style={styles.middle}>
      {children}
    </View>
  );
}

/**
 * The bottom padding of the stand leaves a strip under the card, in which the plate, placed at
 * bottom 0, stays visible. Without it the card would cover more of the text.
 */
const styles = StyleSheet.create({
  sheet: { paddingBottom: space(3), gap: space(1) },
  halves: { flexDirection: 'row', alignItems: 'center' },
  cardHalf: { width: '50%', alignItems: 'center' },
  info: { flex: 1, marginHorizontal: 7 },
  stand: { alignSelf: 'center', alignItems: 'center', paddingBottom: space(3) },
  badge: { position: 'absolute', left: 8, bottom: 20, pointerEvents: 'none' },
  stars: { width: 30, height: 30 },
  arrows: { flexDirection: 'row' },
  // Aligned to the bottom, so that the arrows stay under the finger when the sheet's height changes.
  arrow: { width: TOUCH_TARGET, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: space(10) },
  middle: { flex: 1, gap: space(2) },
  menu: { flexDirection: 'row', justifyContent: 'space-evenly' },
  menuButton: { flexShrink: 1, paddingHorizontal: 2 },
});
