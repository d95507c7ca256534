/*
 * Builds the player records of one season from the footballers. It first settles which footballer
 * appears in which design and with what rating: legends, then regular cards, then specials until
 * the season's card count is reached. Each such edition is then turned into a record with its
 * face, attributes, date and price. Regular cards stay sorted by rating on the way, because the
 * draw of the specials relies on that order.
 */
import {
  currentSeason,
  factsOf,
  HERO_CLUB_ID,
  ICON_LEAGUE_ID,
  leagueById,
  type Season,
  seasons,
} from '../../../app/game/tables.ts';
import type { Random } from '../../base/Random.ts';
import { gameDesigns } from '../../designs/designs.ts';
import { DAY } from '../../base/durations.ts';
import type { CardDesign, DesignRarity } from '../../pictures/cardDesigns.ts';
import { playerFace } from '../../pictures/pictureUrls.ts';
import type { NewPlayer } from '../../players/players.ts';
import { attributesOf } from './attributes.ts';
import { team, type Footballer } from './footballers.ts';

interface Edition {
  footballer: Footballer;
  design: CardDesign;
  rating: number;
}

/** The number of cards in the latest seasons. Only these have legends. */
const cardCounts = new Map(seasons.slice(-3).map((season) => [season, season === currentSeason ? 400 : 150]));
/**
 * Such a season has no legends, so it gets up to Math.round(20 * 0.81) = 16 regular cards and
 * specials for the rest.
 */
const CARDS_OF_OLD_SEASON = 20;
const SHARE_OF_SPECIALS = 0.19;
const FIRST_SEASON_OF_ALT_POSITIONS = 23;
const DAYS_SINCE_LAUNCH = 110;
const iconClub = String(leagueById(ICON_LEAGUE_ID)!.clubs[0]!.club_id);

const levelOf = (rating: number) => (rating >= 75 ? 'gold' : rating >= 65 ? 'silver' : 'bronze');

/** How much a special design raises the rating, if that is more than 2. */
const lifts: Record<string, number> = { year_gold_rare: 6, tots_gold_rare1: 5, prism_gold_rare: 4 };

/** Starts with the best player for each position. A small season would otherwise have no keeper. */
function bestWithWholeTeam(bestFirst: Edition[], count: number): Edition[] {
  // A position that occurs twice in the team takes the two best players there, since those already
  // chosen are skipped.
  const chosen = new Set<Edition>();
  for (const position of team) {
    const best = bestFirst.find((one) => one.footballer.position === position && !chosen.has(one));
    if (best) chosen.add(best);
  }
  for (const one of bestFirst) if (chosen.size < count) chosen.add(one);
  // Filtering the sorted list again restores the order by rating, which the set lost by starting
  // with the team.
  return bestFirst.filter((one) => chosen.has(one));
}

function editionsOf(random: Random, footballers: Footballer[], season: Season): Edition[] {
  const year = Number(season);
  const designsOf = (rarity: DesignRarity, rating: number) =>
    gameDesigns(season).filter((design) => design.rarity === rarity && design.level === levelOf(rating));

  // Legends ignore the footballer's active seasons and keep the full rating, unlike the regular
  // cards below. An active legend can therefore have both kinds of card.
  const legends = footballers.flatMap((footballer) => {
    const { legend, rating } = footballer;
    return legend && cardCounts.has(season)
      ? { footballer, rating, design: designsOf(legend, rating)[0]! }
      : [];
  });
  const count = cardCounts.get(season) ?? CARDS_OF_OLD_SEASON;
  const bestFirst = footballers
    .filter(({ firstSeason, lastSeason }) => firstSeason <= year && year <= lastSeason)
    .map((footballer) => {
      // A footballer loses 0.7 points for each year before the last season. Rated 90 with last
      // season 26, the card of season 23 gets 90 - Math.round(2.1) = 88. No regular card exceeds
      // 93.
      const rating = Math.min(footballer.rating - Math.round((footballer.lastSeason - year) * 0.7), 93);
      const rare = rating >= 83 || footballer.number % 2 === 0;
      return { footballer, rating, design: designsOf(rare ? 'rare' : 'common', rating)[0]! };
    })
    .sort((a, b) => b.rating - a.rating);
  const regulars = bestWithWholeTeam(bestFirst, Math.round(count * (1 - SHARE_OF_SPECIALS)) - legends.length);

  // The minimum of two random numbers favours the stars, so that they get several versions.
  const editions = new Map([...legends, ...regulars].map((edition) => [keyOf(edition), edition]));
  // A repeated pair of footballer and design replaces its own entry, so the size doesn't grow and
  // another draw follows. The loop needs enough different pairs to reach the count.
  while (editions.size < count) {
    // The power pushes the index further to the front. Draws of 0.5 and 0.8 give 0.5 ** 1.6 =
    // 0.33, which is index 98 of 300 regular cards.
    const regular = regulars[Math.floor(Math.min(random.next(), random.next()) ** 1.6 * regulars.length)]!;
    const designs = designsOf('special', regular.rating);
    const design = random.chance(0.25) ? designs[0]! : random.pick(designs);
    // Gold designs add 2 points unless listed in lifts, and those of other levels add 1 through
    // the maximum below. An 84 with a lift of 5 becomes 89, and 98 is the limit.
    const lift = design.level === 'gold' ? (lifts[design.id] ?? 2) : 0;
    const special = {
      footballer: regular.footballer,
      design,
      rating: Math.min(regular.rating + Math.max(lift, 1), 98),
    };
    editions.set(keyOf(special), special);
  }
  return [...editions.values()];
}

/**
 * One footballer may have several cards in a season, but not two with the same design.
 */
const keyOf = ({ footballer, design }: Edition) => `${footballer.number} ${design.id}`;

/** The price rises faster and faster with the rating, as the best cards are also the rarest. */
function worthOf(random: Random, { rating, design }: Edition): number {
  const aboveGold = rating - 75;
  // A rating of 70 gives 200 + 10 * 15 = 350 and a rating of 75 gives 500. At 85 the exponent is
  // 1.4 + 1.2 = 2.6, so the result is about 6,700 before rarity and chance change it.
  const usual =
    aboveGold < 0
      ? 200 + Math.max(rating - 60, 0) * 15
      : 500 * Math.exp(0.014 * aboveGold ** 2 + 0.12 * aboveGold);
  const rarity = design.rarity === 'common' || design.rarity === 'rare' ? 1 : 1.8;
  return Math.round(Math.min(usual * rarity * (0.8 + random.next() * 0.6), 9_000_000));
}

function faceOf({ footballer, design, rating }: Edition, club: string, season: Season) {
  const dynamic = factsOf(season).generation === 'EAFC' && design.rarity === 'special' && design.id in lifts;
  const face = playerFace(footballer.number, club, { dynamic });
  // The app must support cards without a face and without its size. Only low-rated cards lack them here.
  if (rating < 70 && footballer.number % 9 === 0)
    return { avatar: null, thumbAvatar: null, imageWidth: null, imageHeight: null };
  // Dynamic faces keep their size whatever the number. A card rated 77 with number 14 keeps its
  // picture but loses the size, unless it is dynamic.
  return rating < 78 && footballer.number % 7 === 0 && !dynamic
    ? { ...face, imageWidth: null, imageHeight: null }
    : face;
}

export function cardsOfSeason(
  random: Random,
  footballers: Footballer[],
  season: Season,
  now: number,
): NewPlayer[] {
  // The current season started 110 days ago and each earlier one 365 days before the next, so two
  // seasons back means 840 days ago.
  const launch = now - (DAYS_SINCE_LAUNCH + 365 * (Number(currentSeason) - Number(season))) * DAY;
  // The index becomes part of the id: the third card of season 24 is 240003. Ids of different
  // seasons can't meet while a season has fewer than 10,000 cards.
  return editionsOf(random, footballers, season).map((edition, index) => {
    const { footballer, design, rating } = edition;
    // Specials are added at most 109 days after the launch, which is before now even in the
    // current season. Other cards are there from the launch on.
    const special = design.rarity === 'special';
    // Other rarities aren't in this lookup and fall back to the footballer's own club. A hero
    // changes club but keeps the league.
    const club = { icon: iconClub, hero: HERO_CLUB_ID }[design.rarity as string] ?? footballer.club;
    const fullname = `${footballer.first} ${footballer.last}`;
    // A card that was won has a worth of 0, and the fantasy squads leave such cards out of what
    // they can buy.
    const wonNotTraded = design.id === 'fut_champ' || (special && random.chance(0.08));
    return {
      season,
      id: String(Number(season) * 10_000 + index + 1),
      globalId: String(1000 + footballer.number),
      fullname,
      name: fullname,
      shortname: footballer.last,
      version: design.id,
      position: footballer.position,
      altPositions:
        Number(season) >= FIRST_SEASON_OF_ALT_POSITIONS ? footballer.altPositions.map((id) => ({ id })) : [],
      rating,
      nation: footballer.nation,
      league: design.rarity === 'icon' ? ICON_LEAGUE_ID : footballer.league,
      club,
      ...faceOf(edition, club, season),
      attributes: attributesOf(footballer, rating, season),
      addedOn: launch + (special ? random.int(5, DAYS_SINCE_LAUNCH - 1) * DAY : 0),
      worth: wonNotTraded ? 0 : worthOf(random, edition),
      popularity: Math.round(1.2 ** (rating - 60) * (0.5 + random.next())),
    };
  });
}
