/*
 * Assembles a classic card from back to front: an optional large flag, the card box, the face, the
 * name, the stats, the bars and the chemistry block. Stats and chemistry arrive as finished nodes,
 * so the regular and the short card can share this code. The sheet must already be scaled to the
 * same width and height that are passed with it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardOption } from '../../game/enums';
import { Picture } from '../../platform/pictures/Picture';
import { cardColors } from '../cardColors';
import { getCardImageSize } from '../cardGeometry';
import type { RegularCardProps } from '../cardInputs';
import { remoteNationsIcon } from '../cardSources';
import type { ClassicSeason } from '../seasonLayouts';
import type { FacePlacement } from '../facePlacement';
import { useSizedSource } from '../largePictures';
import { CardBox } from '../parts/CardBox';
import { Touchable, TouchableText, withSquareFlag } from '../parts/Touchable';
import type { Scaled } from '../sheets';
import { ClassicBars } from './ClassicBars';
import type { ShortLayout } from './ClassicLayout';

interface Props extends Pick<RegularCardProps, 'player' | 'onPress' | 'renderImage'> {
  season: ClassicSeason;
  sheet: Scaled<ShortLayout>;
  short?: boolean;
  small?: boolean;
  width: number;
  height: number;
  stats?: ReactNode;
  chemistry?: ReactNode;
}

/**
 * Width divided by height: a flag 70 wide is drawn 60 high.
 */
const BACKDROP_FLAG_RATIO = 7 / 6;

/** The common parts of the regular and the short card. */
export function ClassicCard(props: Props) {
  const { season, sheet, short, width, height, player, renderImage } = props;
  const colors = cardColors(player.playerVersion);
  const onPress = withSquareFlag(props.onPress, false);
  // A face width in the sheet wins over the season's usual picture size.
  const faceWidth = sheet.face.width ?? getCardImageSize(season, width).width;
  // A picture stored as 200 by 250 has the ratio 0.8, so a face 80 wide becomes 100 high. If
  // either size is missing or zero the face counts as square, which avoids dividing by zero.
  const faceRatio = player.imageWidth && player.imageHeight ? player.imageWidth / player.imageHeight : 1;
  // The sheet anchors the face at the right and bottom, so a taller picture grows upwards.
  const face: FacePlacement = {
    position: 'absolute',
    ...sheet.face,
    width: faceWidth,
    height: faceWidth / faceRatio,
  };
  const name = player.shortname ?? '';
  const avatar = useSizedSource({ uri: player.avatar });
  // The hook runs even when there is no backdrop flag, because React needs the same hooks in the
  // same order on each render.
  const nation = useSizedSource(sheet.backdropFlag && remoteNationsIcon(player.nation, season).imageSource);

  // A custom renderer receives the computed placement and replaces the tappable picture, so it has
  // to apply that placement and handle taps itself.
  const card = (
    <CardBox {...props} version={player.playerVersion}>
      {renderImage ? (
        renderImage(face)
      ) : (
        <Touchable style={face} option={CardOption.Image} onPress={onPress}>
          <Picture source={avatar} fit="contain" style={StyleSheet.absoluteFill} />
        </Touchable>
      )}
      <TouchableText
        oneLine
        text={sheet.dontUppercaseName ? name : name.toUpperCase()}
        style={{ position: 'absolute', textAlign: 'center', ...sheet.name }}
        color={short ? colors.tinyText : colors.text}
        option={CardOption.Name}
        onPress={onPress}
      />
      {props.stats}
      <ClassicBars
        sheet={sheet}
        player={player}
        color={short ? colors.tinyTop : colors.top}
        onPress={onPress}
      />
      {props.chemistry}
    </CardBox>
  );

  const flag = sheet.backdropFlag;
  if (!flag) return card;
  // The flag comes before the card, so the card is drawn over it.
  return (
    <View style={{ width, height }}>
      <Picture
        source={nation}
        fit="contain"
        style={{ position: 'absolute', ...flag, height: flag.width / BACKDROP_FLAG_RATIO }}
      />
      {card}
    </View>
  );
}
