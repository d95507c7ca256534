/*
 * Combines everything that lies over the art and the face: the rating column, edge badges, name,
 * playstyles, stats and bottom row. It scales the sheets, works out one list of hidden options and
 * hands both to the parts. Short cards use the same path: their slot is first translated into the
 * inputs of a regular card, with `short` set to leave out the stats.
 */
import { CardOption } from '../../game/enums';
import { hasChemistryBonus } from '../../game/tables';
import { cardColors } from '../cardColors';
import type { RegularCardProps, ShortCardProps } from '../cardInputs';
import { partAction, TouchableText } from '../parts/Touchable';
import { useSheet } from '../sheets';
import { CardBar } from './CardBar';
import { CardBottomBar } from './CardBottomBar';
import { lettering, type Layout } from './layouts';
import { AltPositions, CardInfo } from './EdgeBadges';
import { hiddenElements, hidesPlaystyles, playstyleOption } from './hiddenElements';
import { PlayerStats24 } from './PlayerStats24';
import { PlaystylePlus } from './PlaystylePlus';

interface Props extends RegularCardProps {
  layout: Layout;
  width: number;
  height: number;
  short?: boolean;
}

/** Everything over the art and the face on the cards of seasons 24 and 25. */
export function CardElements(props: Props) {
  const { layout, width, height, short, player, chemistryBonus, onPress } = props;
  const sheet = useSheet(layout, width, height);
  // The lettering does not depend on the layout; it styles the stats and the lifted name.
  const texts = useSheet(lettering, width, height);
  // The two bars take this list and flag their own parts, while the name, playstyles and stats are
  // not rendered at all when hidden.
  const hidden = hiddenElements(props, props.hideElements);
  const colors = cardColors(player.playerVersion);
  const badgeLook = { cardWidth: width, tintColor: colors.bar };
  // A chemistry bonus switches the name to its lifted style. For playstyles, the action of the
  // first one decides whether there is a tap handler at all; after that, a tap on index 2 looks up
  // the action for that playstyle and runs it if there is one.
  return (
    <>
      <CardBar {...props} sheet={sheet} hidden={hidden} />
      {!props.hideAltPositions && (
        <>
          <AltPositions
            {...badgeLook}
            style={sheet.altPositions}
            borderColor={colors.top}
            positions={player.altPositions}
          />
          <CardInfo {...badgeLook} style={sheet.info} borderColor={colors.text} player={player} />
        </>
      )}
      {!hidden.includes(CardOption.Name) && (
        <TouchableText
          oneLine
          text={player.shortname ?? ''}
          style={hasChemistryBonus(chemistryBonus) ? texts.liftedName : sheet.name}
          color={colors.text}
          option={CardOption.Name}
          onPress={onPress}
        />
      )}
      {!hidesPlaystyles(hidden) && (
        <PlaystylePlus
          {...badgeLook}
          cardHeight={height}
          borderColor={colors.text}
          playstyles={player.playstylePlusList}
          smallCard={short}
          onPress={
            partAction(onPress, playstyleOption(0)) &&
            ((index) => partAction(onPress, playstyleOption(index))?.())
          }
        />
      )}
      {!short && !hidden.includes(CardOption.Stats) && (
        <PlayerStats24 sheet={texts} color={colors.text} {...{ player, chemistryBonus, onPress }} />
      )}
      <CardBottomBar {...{ sheet, player, hidden, onPress }} />
    </>
  );
}

/** The inputs that a short card gets from its squad slot. */
export function slotElements({ player: slot }: Pick<ShortCardProps, 'player'>) {
  // The "basic" fallback means that a slot without a style still shows a chemistry icon, unlike a
  // regular card without one.
  return {
    short: true,
    player: slot.player,
    overridePosition: slot.position,
    chemistry: slot.chemistryStyle || 'basic',
  };
}
