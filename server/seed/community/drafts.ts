/*
 * Invents the posts of the community, each as a draft with text, pictures, players and a mood. The
 * cast is read from the database once and handed to a drafter, which draws a text, picks players
 * from the cast and builds the scenes to match. Texts still hold their placeholders here, and the
 * order of a draft's players decides who becomes {a}, {b} and {c}. All chance comes from the
 * story, so the drafters keep no state of their own.
 */
import { currentSeason, seasons } from '../../../app/game/seasons.ts';
import type { Scene } from '../../pictures/scenes/Scene.ts';
import { readPlayers, type Player } from '../../players/players.ts';
import type { Mood } from './commentTexts.ts';
import { sceneCard } from './pictures.ts';
import * as texts from './postTexts.ts';
import type { Story } from './Story.ts';

/** A post that has no author and no time yet. */
export interface Draft {
  text: string;
  /** Several scenes become a carousel. */
  scenes: Scene[];
  /**
   * In the order of the picture: the first is {a}, the second {b}, the third {c}.
   */
  players: Player[];
  mood: Mood;
  /** The post shares its player's card instead of tagging it. */
  sharesPlayer?: boolean;
}

export interface Cast {
  /** This season's players, the best known first. */
  stars: Player[];
  veterans: Player[];
}

export function readCast({ services: { db } }: Story): Cast {
  // The condition is pasted into the SQL, so it must come from code and not from input. Popularity
  // adds up to 10 points to the rating: a card rated 85 with half the highest popularity scores 90
  // and beats an 89 that nobody knows. Season and id settle ties, which keeps the order
  // repeatable.
  const cards = (seasons: string, count: number) =>
    readPlayers(
      db,
      `SELECT * FROM players WHERE ${seasons} AND ownerId IS NULL AND avatar IS NOT NULL
       ORDER BY rating + popularity * 10.0 / (SELECT max(popularity) FROM players) DESC, season, id LIMIT :count`,
      { count },
    );
  // With five seasons listed from old to new, `at(-3)` is the third, so veterans come from the
  // first two.
  return {
    stars: cards(`season = '${currentSeason}'`, 180),
    veterans: cards(`season < '${seasons.at(-3)}'`, 60),
  };
}

/** Different footballers, in the same position if the cast has enough of them. */
export function rivals(story: Story, { stars }: Cast, count: number): Player[] {
  const first = story.favourite(stars);
  const others = story.random.sample(stars, stars.length);
  // The order expresses preference: the favourite, then cards in the same position, then everyone.
  // Repeats do no harm, because the grouping below merges them.
  const likeliest = [first, ...others.filter((other) => other.position === first.position), ...others];
  // One footballer can have several cards. A Map keeps the order of first insertion, so the
  // favourite stays in front and each footballer is represented by the likeliest card.
  const byFootballer = Map.groupBy(likeliest, (player) => player.globalId);
  return [...byFootballer.values()].slice(0, count).map(([card]) => card!);
}

/**
 * Needs at least two players, and draws only the first two.
 */
export function duel(text: string, players: Player[]): Draft {
  const [a, b] = players.map(sceneCard);
  return { text, players, mood: 'choice', scenes: [{ kind: 'duel', cards: [a!, b!] }] };
}

function poster([text, headline]: [string, string?], player: Player, mood: Mood): Draft {
  return { text, players: [player], mood, scenes: [{ kind: 'card', card: sceneCard(player), headline }] };
}

type Drafter = (story: Story, cast: Cast) => Draft;

const card: Drafter = (story, { stars }) =>
  poster(story.draw(texts.cardTexts), story.favourite(stars), 'design');

const throwback: Drafter = (story, { veterans }) =>
  poster(story.draw(texts.retroTexts), story.draw(veterans), 'player');

const choice: Drafter = (story, cast) => duel(story.draw(texts.duelTexts), rivals(story, cast, 2));

const reveal: Drafter = (story, { stars }) => {
  const player = story.favourite(stars);
  const scenes: Scene[] = [{ kind: 'reveal', card: sceneCard(player) }];
  return { text: story.draw(texts.revealTexts), players: [player], mood: 'luck', scenes };
};

/**
 * Text and saying are drawn as a pair, so the caption always belongs to its quotation.
 */
const quote: Drafter = (story, { stars }) => {
  const player = story.random.pick(stars);
  const [text, saying] = story.draw(texts.quoteTexts);
  const scenes: Scene[] = [{ kind: 'quote', card: sceneCard(player), text: saying }];
  return { text, players: [player], mood: 'saying', scenes };
};

const podium: Drafter = (story, cast) => {
  const players = rivals(story, cast, 3);
  const [a, b, c] = players.map(sceneCard);
  const [text, headline] = story.draw(texts.podiumTexts);
  return { text, players, mood: 'choice', scenes: [{ kind: 'podium', cards: [a!, b!, c!], headline }] };
};

/**
 * Unlike a podium, the three need not share a position.
 */
const carousel: Drafter = (story, { stars }) => {
  const players = story.random.sample(stars, 3);
  const scenes = players.map((player): Scene => ({ kind: 'card', card: sceneCard(player) }));
  return { text: story.draw(texts.carouselTexts), players, mood: 'design', scenes };
};

const sharedPlayer: Drafter = (story, { stars }) => {
  const player = story.favourite(stars);
  // The text is wrapped in a list of one, which leaves the poster without a headline.
  return { ...poster([story.draw(texts.playerTexts)], player, 'player'), sharesPlayer: true };
};

/** Each is listed as often as it should occur in fourteen posts. */
export const drafters = [
  [card, card, card, card],
  [reveal, reveal],
  [choice, choice],
  [sharedPlayer, sharedPlayer],
  [quote, podium, carousel, throwback],
].flat();
