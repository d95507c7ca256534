import { leagues } from '../../../app/game/clubs/leagues.ts';
import { seasons } from '../../../app/game/seasons.ts';
import type { Random } from '../../base/Random.ts';
import { cardDesigns, communityDesigns } from '../cardDesigns.ts';
import { playerFace } from '../pictureUrls.ts';
import type { SceneCard } from './Scene.ts';

const footballNations = ['7', '10', '13', '14', '18', '21', '27', '34', '38', '45', '52', '54', '133', '163'];

const latestSeasons: string[] = seasons.slice(-5);
const showyDesigns = [
  ...cardDesigns.filter(
    ({ season, level, rarity }) => latestSeasons.includes(season) && level === 'gold' && rarity !== 'common',
  ),
  ...latestSeasons.slice(-2).flatMap(communityDesigns),
];

/** An invented card, for pictures that are drawn without a database. */
export function inventCard(
  random: Random,
  name: string,
  position = random.pick(['ST', 'LW', 'RW', 'CAM', 'CM']),
): SceneCard {
  const league = random.pick(leagues);
  const club = String(random.pick(league.clubs).club_id);
  const { season, image } = random.pick(showyDesigns);
  const rating = random.int(85, 97);
  return {
    name,
    rating,
    position,
    stats: [2, 1, 5, 1, 40, 12].map((below) => Math.min(99, rating - below + random.int(-6, 5))),
    nation: random.pick(footballNations),
    league: String(league.league_id),
    club,
    season,
    image,
    avatar: playerFace(random.int(0, 9999), club).avatar,
  };
}
