/*
 * Computes the flight of the confetti without any rendering. The bursts are a fixed table, from
 * which `makePieces` draws all random values once. `pieceAt` is then a pure function of a piece
 * and a time, so it can run on the UI thread for each frame and gives the same answer for the same
 * input.
 */
import type { PlayerVersionDetails } from '../../../api/generated/playerFragments';

interface Burst {
  count: number;
  delayMs: number;
  burstMs: number;
  fallMs: number;
  /** As a fraction of the window's width. */
  across: number;
  /** In points from the top. */
  down: number;
}

/**
 * The pieces come out in the order of this table, so the first 20 belong to the left burst, the
 * next 20 to the right one and the last 60 to the top one.
 */
const bursts: readonly Burst[] = [
  { count: 20, delayMs: 200, burstMs: 900, fallMs: 9000, across: 0, down: 200 },
  { count: 20, delayMs: 600, burstMs: 900, fallMs: 9000, across: 1, down: 200 },
  { count: 60, delayMs: 900, burstMs: 1400, fallMs: 20_000, across: 0.5, down: 0 },
];

export interface Piece extends Omit<Burst, 'count' | 'across' | 'down'> {
  color: string;
  size: { width: number; height: number };
  from: { x: number; y: number };
  /** Its position when the burst ends. */
  to: { x: number; y: number };
  fallHeight: number;
  turnsPerSecond: number;
}

type DesignColors = Pick<PlayerVersionDetails, 'startColor' | 'centerColor' | 'endColor'>;

/** Returns white for a design without colours. */
export function confettiColors({ startColor, centerColor, endColor }: DesignColors): string[] {
  const colors = [startColor, centerColor, endColor].filter((color): color is string => !!color);
  return colors.length > 0 ? colors : ['#FFFFFF'];
}

/**
 * `colors` must not be empty, because the index is taken modulo its length. `confettiColors`
 * guarantees at least one entry.
 */
export function makePieces(colors: readonly string[], window: { width: number; height: number }): Piece[] {
  const between = (min: number, max: number) => min + Math.random() * (max - min);
  return bursts.flatMap(({ count, across, down, ...timing }) =>
    Array.from({ length: count }, (_, index) => ({
      ...timing,
      color: colors[index % colors.length]!,
      size: { width: between(8, 14), height: between(5, 9) },
      from: { x: across * window.width, y: down },
      to: { x: between(0, window.width), y: between(0, window.height / 2) },
      fallHeight: between(1, 2) * window.height,
      turnsPerSecond: between(0.3, 1.1) * (index % 2 ? 1 : -1),
    })),
  );
}

/** Returns a piece's position at a time. It is thrown out fast, then falls, sways and fades. */
export function pieceAt(piece: Piece, ms: number) {
  'worklet';
  const { from, to } = piece;
  // Until its delay is over a piece has age 0, which leaves it invisible at its starting point.
  const age = Math.max(0, ms - piece.delayMs);
  // The throw slows down towards its end: halfway through the burst, 1 - 0.5 ** 3 = 0.875 of the
  // way is done.
  const thrown = 1 - (1 - Math.min(1, age / piece.burstMs)) ** 3;
  // The fall starts together with the throw, not after it. With 900 and 9000 ms, a piece of age
  // 4950 has fallen half its height and has an opacity of 0.75.
  const fallen = Math.min(1, age / (piece.burstMs + piece.fallMs));
  const angle = (age / 1000) * piece.turnsPerSecond * 2 * Math.PI;
  return {
    x: from.x + (to.x - from.x + 12 * Math.sin(angle / 2)) * thrown,
    y: from.y + (to.y - from.y) * thrown + piece.fallHeight * fallen,
    angle,
    opacity: age === 0 ? 0 : 1 - fallen ** 2,
  };
}
