import { CardOption } from '../../game/enums';
import { getCardAspectRation } from '../cardGeometry';
import type { RegularCardProps, ShortCardProps } from '../cardInputs';
import { shortCardFace } from '../cardSources';
import { facePlacement25 } from '../facePlacement';
import { CardBox } from '../parts/CardBox';
import { Face } from '../parts/Face';
import { withSquareFlag } from '../parts/Touchable';
import { CardElements, slotElements } from './CardElements';
import { regular25, short25 } from './layouts';
import { hiddenElements } from './hiddenElements';

export function PlayerCard25(props: RegularCardProps) {
  const { player, renderImage } = props;
  const size = { width: props.width || 216, height: props.height || 300 };
  const placement = facePlacement25(size, player);
  return (
    <CardBox version={player.playerVersion} {...size}>
      {renderImage ? (
        renderImage(placement)
      ) : (
        <Face
          {...props}
          avatar={player.avatar}
          placement={placement}
          emptyAvatar={hiddenElements(props, props.hideElements).includes(CardOption.Image)}
          onPress={withSquareFlag(props.onPress, false)}
        />
      )}
      <CardElements {...props} layout={regular25} {...size} />
    </CardBox>
  );
}

/** The width determines the height. */
export function PlayerCardShort25(props: Omit<ShortCardProps, 'cardHeight'>) {
  const { player } = props.player;
  const size = { width: props.cardWidth, height: props.cardWidth / getCardAspectRation(player.season, true) };
  return (
    <CardBox version={player.playerVersion} short {...size}>
      <Face
        {...props}
        avatar={shortCardFace(player, props.fullAvatar)}
        placement={facePlacement25(size, player)}
        onPress={withSquareFlag(props.onPress, false)}
      />
      <CardElements
        {...props}
        {...slotElements(props)}
        layout={short25}
        hideElements={props.username ? [] : [CardOption.Name]}
        {...size}
      />
    </CardBox>
  );
}
