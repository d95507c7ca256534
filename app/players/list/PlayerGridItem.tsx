import { memo, useMemo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import type { PartActions } from '../../cards/cardInputs';
import { LightCard } from '../../cards/LightCard';
import { RegularCard } from '../../cards/RegularCard';
import { ShortCard } from '../../cards/ShortCard';
import { PlayerChemistry } from '../../cards/slots/PlayerChemistry';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { CardOption } from '../../game/enums';
import { playerPrice } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { type GlyphName, Icon, Postponed, Touchable, TouchArea } from '../../ui';
import { FeedActivityBar_HEIGHT } from '../../ui/posts/actionBarSizes';
import { LikedSocialBar } from '../LikedSocialBar';
import type { ListedPlayer } from './listedPlayer';
import { PlayerPrice, PRICE_HEIGHT } from './PlayerPrice';
import { PlayerViewType } from './PlayerViewType';
import { TeamChemistryDiff } from './TeamChemistryDiff';

export const GRID_COLUMNS = 3;
/**
 * Subtracted twice from the card's width and added back twice in the cell's, so cells fill their
 * column exactly.
 */
const CELL_PADDING = space(1);

/** The cell's padding is subtracted too, since a card's badges reach its very edge. */
export function useGridCardSize() {
  // Rounded down, so three cells never exceed the window: 400 gives columns of 133, together 399.
  const width = Math.floor(useWindowDimensions().width / GRID_COLUMNS) - 2 * CELL_PADDING;
  return { width, height: width * 1.386 };
}

type OnPlayer = (player: ListedPlayer) => void;

interface Props {
  item: ListedPlayer;
  viewType: PlayerViewType;
  platform: string;
  hidePrice?: boolean;
  onPress: OnPlayer;
  /**
   * The social bar can be pressed without this or `onPlayerPosts`, but then the press does
   * nothing.
   */
  onComment?: OnPlayer;
  onPlayerPosts?: OnPlayer;
  /** If set, it gets the taps on the card's position, nation and club. All others call `onPress`. */
  onPressCardOption?(option: CardOption, player: ListedPlayer): void;
  /** Only for the user's own cards in the `UserCard` view. */
  onEditPlayer?: OnPlayer;
  /** If set, the card has a career button. */
  onShowCareer?: OnPlayer;
}

/**
 * A card with an owner has no price. The height of the cell depends on this too, so a change here
 * moves both.
 */
const showsPrice = ({ item, hidePrice }: Props) => !item.owner?.id && !hidePrice;
/** The bar overlaps the card's transparent lower edge, unless the chemistry is there. */
const barOffset = ({ item }: Props) => (item.personalChemistry === undefined ? -15 : 0);

/** One of three cards in a row, with its social bar and price. */
export const PlayerGridItem = memo(function PlayerGridItem(props: Props) {
  // `memo` compares the props shallowly, so a caller that creates a new handler in each render
  // makes every cell draw again.
  const { item, viewType } = props;
  const card = useGridCardSize();
  // Everything `FullItem` draws below the card has to be counted here. Without chemistry the bar
  // moves up by 15, so the cell is 15 lower in height. With chemistry the offset is 0 and the bar
  // counts in full.
  const below = barOffset(props) + FeedActivityBar_HEIGHT + (showsPrice(props) ? PRICE_HEIGHT : 0);
  return (
    <Postponed
      of={item}
      standIn={<LightCard {...card} player={item} short={viewType === PlayerViewType.GridSmall} />}
      style={[
        styles.cell,
        { width: card.width + 2 * CELL_PADDING, height: card.height + below + 2 * CELL_PADDING },
      ]}
    >
      <FullItem {...props} />
    </Postponed>
  );
});

/**
 * As a component of its own, its hooks and the full card cost nothing until `Postponed` renders
 * its children.
 */
function FullItem(props: Props) {
  const { item, viewType, platform, onPressCardOption, onEditPlayer, onShowCareer } = props;
  const { width, height } = useGridCardSize();
  const isShort = viewType === PlayerViewType.GridSmall;
  // The owner is checked before its id is read, since a listed player may have none. The id must
  // then equal that of the signed-in user.
  const isOwn = viewType === PlayerViewType.UserCard && !!item.owner && item.owner.id === rootStore.auth.uid;
  // Stays undefined without `onPressCardOption`, so the card gets no actions for its parts.
  // Memoized, so the card receives the same object until the handler or the item changes.
  const partActions = useMemo<PartActions | undefined>(
    () =>
      onPressCardOption && {
        [CardOption.Position]: () => onPressCardOption(CardOption.Position, item),
        [CardOption.Nation]: () => onPressCardOption(CardOption.Nation, item),
        [CardOption.Club]: () => onPressCardOption(CardOption.Club, item),
      },
    [onPressCardOption, item],
  );

  // The bar and the corner buttons are siblings of the card's touchable, not children, so they lie
  // outside its press area. The chemistry is compared with undefined because 0 is a value to show.
  // Its badges are placed in fractions of the card, which keeps them on the same spot at any size:
  // at a width of 100 the left edge is at 17. The tops differ because the short card has another
  // layout.
  return (
    <>
      <Touchable
        aria-label={`${item.fullname} ${item.rating} ${item.position}`}
        activeOpacity={0.8}
        onPress={() => props.onPress(item)}
        style={[styles.card, { width, height }]}
      >
        {isShort ? (
          <ShortCard
            player={{ player: item, position: item.position }}
            cardWidth={width}
            cardHeight={height}
            username
            fullAvatar
            onPress={partActions}
          />
        ) : (
          <RegularCard
            player={item}
            width={width}
            height={height}
            alignCenter
            smallCard
            onPress={partActions}
          />
        )}
        {item.personalChemistry !== undefined && (
          <>
            <PlayerChemistry
              value={item.personalChemistry}
              style={[
                styles.over,
                {
                  width: 0.2 * width,
                  height: 0.2 * height,
                  left: 0.17 * width,
                  top: (isShort ? 0.78 : 0.81) * height,
                },
              ]}
            />
            <TeamChemistryDiff
              value={item.totalTeamChemistry ?? 0}
              difference={item.teamChemistryDiff ?? 0}
              style={[styles.over, { right: 0.1 * width, top: (isShort ? 0.06 : 0.04) * height }]}
            />
          </>
        )}
      </Touchable>
      <LikedSocialBar
        item={item}
        playerTiny
        shortVersion
        style={{ marginTop: barOffset(props) }}
        onCommentPress={() => props.onComment?.(item)}
        onPlayerPostsPress={() => props.onPlayerPosts?.(item)}
      />
      {showsPrice(props) && (
        <PlayerPrice platform={platform} untradeable={item.untradeable} price={playerPrice(item, platform)} />
      )}
      {isOwn && onEditPlayer && (
        <CornerButton
          glyph="edit-outline"
          label={tr('common.changeOption')}
          onPress={() => onEditPlayer(item)}
        />
      )}
      {onShowCareer && (
        <CornerButton
          glyph="clock-outline"
          label={tr('screens.squads.career')}
          onPress={() => onShowCareer(item)}
        />
      )}
    </>
  );
}

/**
 * Lies over the cell by absolute position, so it needs no share in the height reserved by
 * `PlayerGridItem`.
 */
function CornerButton({ glyph, label, onPress }: { glyph: GlyphName; label: string; onPress(): void }) {
  // Both hooks are called inside the JSX. Nothing there is conditional, and it has to stay so to
  // keep their order.
  return (
    <Touchable aria-label={label} onPress={onPress} style={useCornerStyles().button}>
      <TouchArea />
      <Icon name={glyph} width={20} height={20} tintColor={useTheme()['text-control-color']} />
    </Touchable>
  );
}

/**
 * `over` is positioned against the card's touchable, which has the card's exact width and height.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', alignSelf: 'center', padding: CELL_PADDING },
  card: { alignItems: 'center', justifyContent: 'center', outlineOffset: -2 },
  over: { position: 'absolute' },
});

/**
 * The radius is half of the 30 by 30 size, which makes the button a circle. Change them together.
 */
const useCornerStyles = makeStyles((theme) => ({
  button: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: theme['color-basic-default-border'],
    backgroundColor: theme['text-danger-color'],
  },
}));
