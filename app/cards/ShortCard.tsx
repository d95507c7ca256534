import { memo } from 'react';

import type { ShortCardProps } from './cardInputs';
import { CardPadding } from './CardPadding';
import { chooseLayout } from './seasonLayouts';
import { PlayerCardShortClassic } from './seasons10to18/PlayerCardClassic';
import { PlayerCardShort } from './seasons19to23/PlayerCardShort';
import { PlayerCardShort24 } from './seasons24to25/PlayerCard24';
import { PlayerCardShort25 } from './seasons24to25/PlayerCard25';

/** The card of a squad slot, drawn as a short card in the layout of its player's season and generation. */
export const ShortCard = memo(function ShortCard(props: ShortCardProps) {
  const { layout, shortPadding } = chooseLayout(props.player.player);
  if (layout === '24') return <PlayerCardShort24 {...props} />;
  if (layout === '19-23') return <PlayerCardShort {...props} />;
  return (
    <CardPadding width={props.cardWidth} height={props.cardHeight} paddingMultiplier={shortPadding}>
      {(cardWidth, cardHeight) =>
        layout === '25' ? (
          <PlayerCardShort25 {...props} cardWidth={cardWidth} />
        ) : (
          <PlayerCardShortClassic {...props} season={layout} cardWidth={cardWidth} cardHeight={cardHeight} />
        )
      }
    </CardPadding>
  );
});
