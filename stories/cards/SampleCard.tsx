/*
 * Wraps the app's two kinds of card so that a story needs to give only a sample, a season and a
 * width. The height follows from the season's aspect ratio.
 */
import { useMemo } from 'react';

import { getCardAspectRation } from '../../app/cards/cardGeometry';
import type { RegularCardProps } from '../../app/cards/cardInputs';
import { RegularCard } from '../../app/cards/RegularCard';
import { ShortCard } from '../../app/cards/ShortCard';
import { samplePlayer, type SampleName } from './samplePlayers';

interface Props {
  sample: SampleName;
  season: string;
  width: number;
}

/**
 * The order of the props matters: a caller can replace the chemistry style, but not the player or
 * the size, which come after `rest`.
 */
export function SampleRegular({ sample, season, width, ...rest }: Props & Partial<RegularCardProps>) {
  // `samplePlayer` builds a new object on each call, so the memo keeps the card's input identical
  // between renders.
  const player = useMemo(() => samplePlayer(sample, season), [sample, season]);
  return (
    <RegularCard
      chemistry="hunter"
      {...rest}
      player={player}
      width={width}
      height={width / getCardAspectRation(season)}
    />
  );
}

/**
 * A card of exactly 100 gets neither the full avatar nor hidden alternative positions, as both
 * comparisons are strict.
 */
export function SampleShort({ sample, season, width, username }: Props & { username?: boolean }) {
  const slot = useMemo(() => {
    const player = samplePlayer(sample, season);
    return { player, position: player.position, chemistryStyle: 'engine' };
  }, [sample, season]);
  return (
    <ShortCard
      player={slot}
      cardWidth={width}
      cardHeight={width / getCardAspectRation(season, true)}
      fullAvatar={width > 100}
      hideAltPositions={width < 100}
      username={username}
    />
  );
}
