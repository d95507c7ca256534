import { memo } from 'react';

import type { RegularCardProps } from './cardInputs';
import { CardPadding } from './CardPadding';
import { chooseLayout } from './seasonLayouts';
import { PlayerCardClassic } from './seasons10to18/PlayerCardClassic';
import { PlayerCard } from './seasons19to23/PlayerCard';
import { PlayerCard24 } from './seasons24to25/PlayerCard24';
import { PlayerCard25 } from './seasons24to25/PlayerCard25';

/** A player as a full card, in the layout of its season and generation. */
export const RegularCard = memo(function RegularCard(props: RegularCardProps) {
  const { layout, regularPadding } = chooseLayout(props.player);
  if (layout === '25') return <PlayerCard25 {...props} />;
  if (layout === '24') return <PlayerCard24 {...props} />;
  if (layout === '19-23') return <PlayerCard {...props} />;
  return (
    <CardPadding width={props.width} height={props.height} paddingMultiplier={regularPadding}>
      {(width, height) => <PlayerCardClassic {...props} season={layout} width={width} height={height} />}
    </CardPadding>
  );
});
