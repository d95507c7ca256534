import { formationCards } from '../../../app/game/formations.ts';
import { leagues } from '../../../app/game/leagues.ts';
import { Random } from '../../base/Random.ts';
import { cardDesigns, communityDesigns } from '../cardDesigns.ts';
import { playerFace, postKindOf } from '../pictureAddresses.ts';
import type { Scene, SceneCard } from './Scene.ts';

// prettier-ignore
const names = [
  'Valdorin', 'Okembe', 'Brandvik', 'Solmaro', 'Tessarin', 'Kovalden', 'Maruvel', 'Adekoro', 'Lindqvar', 'Ferrazo',
  'Haldane', 'Zoravic', 'Quintaro', 'Belmonde', 'Nakamori', 'Dravenko', 'Osmanel', 'Carvelho', 'Wexford', 'Amadiou',
];
const footballNations = ['7', '10', '13', '14', '18', '21', '27', '34', '38', '45', '52', '54', '133', '163'];
const headlines = [
  'Player of the month',
  'He deserves this',
  'My concept',
  'Upgrade incoming',
  'Unstoppable',
  'Next big thing',
  'Dream signing',
];
const podiums = ['My top three', 'Front three', 'Best of the week', 'Bargain buys', 'Ones for the future'];
const squadTitles = ['Team of the week', 'My dream XI', 'Weekend squad', 'Road to glory', 'All-time XI'];
const quotes = [
  'I never count the goals. Only the next one.',
  'They said too small. I said watch me.',
  'Pressure is just the crowd believing in you.',
  'First to arrive, last to leave.',
  'The badge on the front matters most.',
  'Ninety minutes. No excuses.',
];

const showyDesigns = [
  ...cardDesigns.filter(
    ({ season, level, rarity }) => season >= '21' && level === 'gold' && rarity !== 'common',
  ),
  ...communityDesigns('24'),
  ...communityDesigns('25'),
];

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

/** The scene behind `postPicture(number)`. */
export function inventScene(number: number): Scene {
  const random = new Random(`post ${number}`);
  const cast = random.sample(names, 11);
  const card = (index: number) => inventCard(random, cast[index]!);
  const kind = postKindOf(number);
  switch (kind) {
    case 'card':
      return { kind, card: card(0), headline: random.pick(headlines) };
    case 'reveal':
      return { kind, card: card(0) };
    case 'quote':
      return { kind, card: card(0), text: random.pick(quotes) };
    case 'duel':
      return { kind, cards: [card(0), card(1)] };
    case 'podium':
      return { kind, cards: [card(0), card(1), card(2)], headline: random.pick(podiums) };
    case 'lineup': {
      const formation = random.pick(formationCards);
      const cards = formation.cards.map(({ pos }, slot) => inventCard(random, cast[slot]!, pos));
      return { kind, cards, formation: formation.name, title: random.pick(squadTitles) };
    }
  }
}
