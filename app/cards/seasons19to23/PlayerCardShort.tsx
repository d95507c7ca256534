/*
 * Draws the small card for a squad slot. The slot supplies the position, the chemistry style and
 * the reward mark, and the player inside it supplies the rating, badges and face. There are no
 * stats; the place under the column shows either the name or the chemistry icon.
 */
import { CardOption } from '../../game/enums';
import { Picture } from '../../platform/pictures/Picture';
import { cardColors } from '../cardColors';
import type { ShortCardProps } from '../cardInputs';
import { shortCardFace } from '../cardSources';
import { chemistryIcon } from '../chemistryIcon';
import { CardBox } from '../parts/CardBox';
import { PlayerAvatar } from '../parts/PlayerAvatar';
import { TouchableText } from '../parts/Touchable';
import { useSheet } from '../sheets';
import { barAlphas, short } from './layouts';
import { RatingColumn } from './RatingColumn';

/** Also used directly for players of any season, such as a squad's manager. */
export function PlayerCardShort(props: ShortCardProps) {
  // In these props `player` means the slot, which is why the rating column gets the real player
  // explicitly after the spread.
  const { player: slot, cardWidth, cardHeight } = props;
  const { player } = slot;
  // The reward design applies only if the slot is marked and the player has such a version. It
  // changes the art and colours, while the club badge still follows the normal version.
  const version = (slot.wlReward && player.rewardVersion) || player.playerVersion;
  const sheet = useSheet(short, cardWidth, cardHeight);
  const color = cardColors(version).text;
  // When `username` is set the name replaces the chemistry icon. A slot without a style shows the
  // "basic" icon.
  return (
    <CardBox version={version} short width={cardWidth} height={cardHeight}>
      <PlayerAvatar
        {...props}
        shortCard
        avatar={shortCardFace(player, props.fullAvatar)}
        storedSize={player}
      />
      <RatingColumn
        {...props}
        sheet={sheet}
        player={player}
        version={version}
        position={slot.position}
        barAlphas={barAlphas.short}
      />
      {props.username ? (
        <TouchableText
          oneLine
          text={player.shortname?.toUpperCase() ?? ''}
          style={sheet.name}
          color={color}
          option={CardOption.Name}
          onPress={props.onPress}
        />
      ) : (
        <Picture
          source={chemistryIcon(slot.chemistryStyle || 'basic').imageSource}
          fit="contain"
          tintColor={color}
          style={sheet.chemistry}
        />
      )}
    </CardBox>
  );
}
