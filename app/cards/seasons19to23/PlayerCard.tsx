/*
 * Draws the full-size card: face, rating column, name and stats inside the card box. The layout is
 * scaled once here and the same sheet goes to the column and the stats, so their proportions stay
 * in step. The order of the children is also the drawing order, which puts the texts over the
 * face.
 */
import { StyleSheet, View } from 'react-native';

import { CardOption } from '../../game/enums';
import { cardColors } from '../cardColors';
import { DEFAULT_CARD_SIZE } from '../cardGeometry';
import type { RegularCardProps } from '../cardInputs';
import { CardBox } from '../parts/CardBox';
import { PlayerAvatar } from '../parts/PlayerAvatar';
import { TouchableText } from '../parts/Touchable';
import { useSheet } from '../sheets';
import { barAlphas, regular } from './layouts';
import { PlayerStats } from './PlayerStats';
import { RatingColumn } from './RatingColumn';

export function PlayerCard(props: RegularCardProps) {
  const { player } = props;
  const version = player.playerVersion;
  // Width and height fall back separately, and zero counts as missing, so giving only one does not
  // rescale the other.
  const width = props.width || DEFAULT_CARD_SIZE.width;
  const height = props.height || DEFAULT_CARD_SIZE.height;
  const sheet = useSheet(regular, width, height);
  const colors = cardColors(version);
  // In the rating column the explicit fields follow the spread props and win over them. An empty
  // override falls back to the player's own position.
  const card = (
    <CardBox version={version} small={props.smallCard} width={width} height={height}>
      <PlayerAvatar
        {...props}
        avatar={player.avatar}
        storedSize={player}
        cardWidth={width}
        cardHeight={height}
      />
      <RatingColumn
        {...props}
        sheet={sheet}
        version={version}
        position={props.overridePosition || player.position}
        barAlphas={barAlphas.regular}
        line={<View style={[sheet.shortLine, { backgroundColor: colors.lines }]} />}
      />
      <TouchableText
        oneLine
        text={player.shortname?.toUpperCase() ?? ''}
        style={sheet.name}
        color={colors.text}
        option={CardOption.Name}
        onPress={props.onPress}
      />
      <PlayerStats {...props} sheet={sheet} />
    </CardBox>
  );
  // The centring wrapper is added only on request; otherwise the card itself is the root and its
  // parent places it.
  return props.alignCenter ? <View style={styles.centred}>{card}</View> : card;
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
