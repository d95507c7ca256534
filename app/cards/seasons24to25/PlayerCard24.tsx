import { CardOption } from '../../game/enums';
import { DEFAULT_CARD_SIZE } from '../cardGeometry';
import type { RegularCardProps, ShortCardProps } from '../cardInputs';
import { shortCardFace } from '../cardSources';
import { CardBox } from '../parts/CardBox';
import { PlayerAvatar } from '../parts/PlayerAvatar';
import { CardElements, slotElements } from './CardElements';
import { regular24, short24 } from './layouts';
import { hiddenElements } from './hiddenElements';

export function PlayerCard24(props: RegularCardProps) {
  const { player } = props;
  const width = props.width || DEFAULT_CARD_SIZE.width;
  const height = props.height || DEFAULT_CARD_SIZE.height;
  return (
    <CardBox version={player.playerVersion} small={props.smallCard} width={width} height={height}>
      <PlayerAvatar
        {...props}
        eafcImage
        avatar={player.avatar}
        storedSize={player}
        emptyAvatar={hiddenElements(props, props.hideElements).includes(CardOption.Image)}
        cardWidth={width}
        cardHeight={height}
      />
      <CardElements {...props} layout={regular24} width={width} height={height} />
    </CardBox>
  );
}

export function PlayerCardShort24(props: ShortCardProps) {
  const { cardWidth: width, cardHeight: height } = props;
  const { player } = props.player;
  return (
    <CardBox version={player.playerVersion} short width={width} height={height}>
      <PlayerAvatar
        {...props}
        eafcImage
        shortCard
        avatar={shortCardFace(player, props.fullAvatar)}
        storedSize={player}
      />
      <CardElements {...props} {...slotElements(props)} layout={short24} width={width} height={height} />
    </CardBox>
  );
}
