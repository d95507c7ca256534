import type { Poster } from './Poster.ts';

/** The fields of a player's card that a picture needs. */
export interface SceneCard {
  name: string;
  rating: number;
  position: string;
  /** The six stats on the card, in its order. For "GK" the keeper's own six. */
  stats: number[];
  nation: string;
  league: string;
  club: string;
  season: string;
  /** The `image` of the card's design. */
  image: string;
  /** A URL from `playerFace`. */
  avatar: string | null;
}

export type Scene =
  | { kind: 'card'; card: SceneCard; headline?: string }
  | { kind: 'reveal'; card: SceneCard }
  | { kind: 'quote'; card: SceneCard; text: string }
  | { kind: 'duel'; cards: [SceneCard, SceneCard] }
  | { kind: 'podium'; cards: [SceneCard, SceneCard, SceneCard]; headline?: string }
  /** `formation` is a key such as "433". The cards are the starters in the order of its slots. */
  | { kind: 'lineup'; cards: SceneCard[]; formation: string; title: string }
  | ({ kind: 'poster'; stars: SceneCard[]; formation: string; starters: SceneCard[] } & Poster);

export type SceneOf<Kind extends Scene['kind']> = Extract<Scene, { kind: Kind }>;
