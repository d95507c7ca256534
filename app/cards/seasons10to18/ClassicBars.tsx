/*
 * Places the two texts and the two badges of a classic card in one or two absolute bars over the
 * art. The sheet decides the arrangement: with a horizontal bar the texts sit there in a row and
 * the vertical bar holds only the badges, otherwise all four share the vertical bar. The elements
 * are built first as nodes and then put into whichever bar applies, so their taps and colours do
 * not depend on the arrangement.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { CardOption } from '../../game/enums';
import { formatPlayerStat } from '../../game/tables';
import type { OnCardPress } from '../cardInputs';
import type { CardPlayer } from '../cardRecords';
import { remoteClubsIcon, remoteNationsIcon } from '../cardSources';
import { TouchableImage, TouchableText } from '../parts/Touchable';
import type { Scaled } from '../sheets';
import type { ShortLayout } from './ClassicLayout';

type Sheet = Scaled<ShortLayout>;

interface Props {
  sheet: Sheet;
  player: CardPlayer;
  color: string;
  onPress: OnCardPress | undefined;
}

/** Always sets `top` and `left`: without them, padding moves an absolute box only on some platforms. */
function barStyle({ marginTop = 0, marginLeft = 0, ...bar }: Sheet['verticalBar'], inset = 0): ViewStyle {
  // Margins become offsets from the inset: an inset of 10 with a marginTop of 5 gives a top of 15.
  // The other fields are spread last, so a `top` or `left` in the sheet replaces that sum.
  return { top: inset + marginTop, left: inset + marginLeft, ...bar };
}

function badgeProps({ loose, hidden, ...box }: Sheet['club']) {
  // The box comes last, so a height from the sheet wins over the square default.
  return {
    hidden,
    style: { height: box.width, position: loose ? 'absolute' : undefined, ...box } satisfies ViewStyle,
  };
}

/** Rating, position, club badge and flag. */
export function ClassicBars({ sheet, player, color, onPress }: Props) {
  const { verticalBar, horizontalBar, inset } = sheet;
  // Lets a text grow past a narrow bar on both sides instead of breaking.
  const spilling = !horizontalBar && verticalBar.width ? { marginHorizontal: -verticalBar.width } : undefined;
  const position = player.position ?? '';
  // Only a position of three or more letters shrinks: "CAM" takes the smaller size if the sheet
  // has one, "ST" keeps the normal one. The default line height stays at the normal size either
  // way, so the badges below do not move.
  const positionSize = (position.length > 2 && sheet.longPositionSize) || sheet.position.fontSize;
  const texts = (
    <>
      <TouchableText
        text={formatPlayerStat(player.rating)}
        style={{ ...sheet.rating, ...spilling }}
        color={color}
        option={CardOption.Rating}
        onPress={onPress}
      />
      <TouchableText
        text={position}
        style={{
          lineHeight: sheet.position.fontSize,
          ...sheet.position,
          ...spilling,
          fontSize: positionSize,
        }}
        color={color}
        option={CardOption.Position}
        onPress={onPress}
      />
    </>
  );
  const club = (
    <TouchableImage
      {...badgeProps(sheet.club)}
      source={remoteClubsIcon(player.club, player.season).imageSource}
      option={CardOption.Club}
      onPress={onPress}
    />
  );
  // The sheet, not the player's season, chooses the flag pictures.
  const flag = (
    <TouchableImage
      {...badgeProps(sheet.nation)}
      source={remoteNationsIcon(player.nation, sheet.nationSeason ?? '24').imageSource}
      option={CardOption.Nation}
      onPress={onPress}
    />
  );
  return (
    <>
      {horizontalBar && <View style={[styles.bar, styles.row, barStyle(horizontalBar, inset)]}>{texts}</View>}
      <View style={[styles.bar, barStyle(verticalBar, inset)]}>
        {!horizontalBar && texts}
        {sheet.clubOnTop ? flag : club}
        {sheet.clubOnTop ? club : flag}
      </View>
    </>
  );
}

/**
 * With box-none, taps between the elements pass through the bar to what lies under it, such as the
 * face.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', pointerEvents: 'box-none' },
  row: { flexDirection: 'row' },
});
