import { memo } from 'react';

import type { RegularCardProps } from './cardInputs';
import { CardPadding } from './CardPadding';
import { chooseDesign } from './seasonDesigns';
import { PlayerCardClassic } from './seasons10to18/PlayerCardClassic';
import { PlayerCard } from './seasons19to23/PlayerCard';
import { PlayerCard24 } from './seasons24to25/PlayerCard24';
import { PlayerCard25 } from './seasons24to25/PlayerCard25';

/** A player as a full card, in the design of its season and generation. */
export const RegularCard = memo(function RegularCard(props: RegularCardProps) {
  const { design, regularPadding } = chooseDesign(props.player);
  if (design === '25') return <PlayerCard25 {...props} />;
  if (design === '24') return <PlayerCard24 {...props} />;
  if (design === '19-23') return <PlayerCard {...props} />;
  return (
    <CardPadding width={props.width} height={props.height} paddingMultiplier={regularPadding}>
      {(width, height) => <PlayerCardClassic {...props} season={design} width={width} height={height} />}
    </CardPadding>
  );
});
