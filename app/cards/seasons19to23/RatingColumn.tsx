/*
 * Stacks rating, position, flag and badge in a column that the full-size and the short card share.
 * The parent passes a scaled sheet and the design version, which sets the text colour and the
 * optional gradient behind the column. Values and badges come from the player instead, so a card
 * can show a reward design with the player's usual badges.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardOption } from '../../game/enums';
import { formatPlayerStat, isHeroCard } from '../../game/tables';
import { barStops, cardColors } from '../cardColors';
import type { EmptyFlags, OnCardPress } from '../cardInputs';
import type { CardPlayer, CardVersion } from '../cardRecords';
import { remoteClubsIcon, remoteLeaguesIcon, remoteNationsIcon } from '../cardSources';
import { TouchableImage, TouchableText } from '../parts/Touchable';
import type { RegularSheet, ShortSheet } from './layouts';

interface Props extends EmptyFlags {
  sheet: RegularSheet | ShortSheet;
  player: CardPlayer;
  /** The design whose colours are shown. */
  version: CardVersion;
  /**
   * Chosen by the parent, since a squad slot or an override may differ from the player's own
   * position.
   */
  position: string | null | undefined;
  barAlphas: readonly string[];
  /** Drawn above the flag and above the club badge. */
  line?: ReactNode;
  /**
   * Passed unchanged to each part, which adds its own option.
   */
  onPress?: OnCardPress;
}

/** Rating, position, flag and club badge. A hero has the league's badge instead of the club's. */
export function RatingColumn(props: Props) {
  const { sheet, player, version, line, onPress } = props;
  const color = cardColors(version).top;
  // LinearGradient needs at least two colours, so the first two are split off and tested before it
  // is drawn, which also proves to the type checker that they exist. When the bar is inactive the
  // list is empty, both are undefined and no gradient appears.
  const [first, second, ...otherStops] = version.barActive ? barStops(version.barColor, props.barAlphas) : [];
  // The club or league badge follows the season of the player's own version, not of the `version`
  // prop. The flag uses `player.season`.
  const badgeSeason = player.playerVersion.season;
  const badge = isHeroCard(player)
    ? remoteLeaguesIcon(player.league, badgeSeason)
    : remoteClubsIcon(player.club, badgeSeason);
  // The gradient is the first child and so lies behind the texts. An emptied position becomes two
  // spaces instead of an empty text. The same `line` node is placed twice, and a parent that
  // passes none gets no rules.
  return (
    <View style={styles.row}>
      <View style={[styles.column, sheet.column]}>
        {first && second && <LinearGradient colors={[first, second, ...otherStops]} style={styles.bar} />}
        <TouchableText
          text={formatPlayerStat(player.rating)}
          style={sheet.rating}
          color={color}
          option={CardOption.Rating}
          onPress={onPress}
        />
        <TouchableText
          text={props.emptyPosition ? '  ' : (props.position ?? '')}
          style={sheet.position}
          color={color}
          option={CardOption.Position}
          onPress={onPress}
        />
        {line}
        <TouchableImage
          source={remoteNationsIcon(player.nation, player.season).imageSource}
          style={sheet.nation}
          hidden={props.emptyNation}
          option={CardOption.Nation}
          onPress={onPress}
        />
        {line}
        <TouchableImage
          source={badge.imageSource}
          style={sheet.club}
          hidden={props.emptyClub}
          option={CardOption.Club}
          onPress={onPress}
        />
      </View>
    </View>
  );
}

// These cover the face, which must still get its taps.
const styles = StyleSheet.create({
  row: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'box-none' },
  column: { pointerEvents: 'box-none' },
  bar: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
