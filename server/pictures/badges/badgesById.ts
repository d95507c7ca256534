import { HERO_CLUB_ID, ICON_LEAGUE_ID } from '../../../app/game/players/cardFacts.ts';
import { clubById, leagueById } from '../../../app/game/clubs/clubs.ts';
import { nationById } from '../../../app/game/clubs/nations.ts';
import type { Drawing } from '../drawing/svg.ts';
import { drawCrest } from './crests.ts';
import { drawBackdropFlag, drawFlag, drawWavingFlag } from './flags.ts';
import { drawHeroBadge, drawIconBadge, drawLeagueBadge } from './leagueBadges.ts';

/** Draws the badge when it is called. Undefined for an id that the game doesn't have. */
type Sketch = (() => Drawing) | undefined;

export function flagOf(id: string, season?: string): Sketch {
  const nation = nationById(id);
  const draw =
    season === '10' ? drawBackdropFlag : season === '11' || season === '12' ? drawWavingFlag : drawFlag;
  return nation && (() => draw(nation));
}

export function leagueBadgeOf(id: string): Sketch {
  const league = leagueById(id);
  return league && (() => drawLeagueBadge(id, league.league_name));
}

export function crestOf(id: string): Sketch {
  if (id === HERO_CLUB_ID) return drawHeroBadge;
  const club = clubById(id);
  if (String(club?.league_id) === ICON_LEAGUE_ID) return drawIconBadge;
  return club && (() => drawCrest(id));
}
