export type Position =
  | 'GK'
  | 'CB'
  | 'LB'
  | 'LWB'
  | 'RB'
  | 'RWB'
  | 'CDM'
  | 'CM'
  | 'CAM'
  | 'CF'
  | 'ST'
  | 'LM'
  | 'LF'
  | 'LW'
  | 'RM'
  | 'RF'
  | 'RW';

export interface PositionSwitch {
  player: Position;
  card: readonly Position[];
}

export interface PositionCoordinate {
  name: Position;
  x: number;
  y: number;
}

/** The positions that a card can be switched to, in the order of the picker. */
export const playerAutoposition: readonly PositionSwitch[] = [
  { player: 'GK', card: ['GK'] },
  { player: 'CB', card: ['CB'] },
  { player: 'ST', card: ['CDM', 'CM', 'CAM', 'CF', 'ST'] },
  { player: 'CF', card: ['CDM', 'CM', 'CAM', 'CF', 'ST'] },
  { player: 'CM', card: ['CDM', 'CM', 'CAM', 'CF', 'ST'] },
  { player: 'CAM', card: ['CDM', 'CM', 'CAM', 'CF', 'ST'] },
  { player: 'CDM', card: ['CDM', 'CM', 'CAM', 'CF', 'ST'] },
  { player: 'LW', card: ['LM', 'LF', 'LW'] },
  { player: 'LM', card: ['LM', 'LF', 'LW'] },
  { player: 'LF', card: ['LM', 'LF', 'LW'] },
  { player: 'RW', card: ['RM', 'RF', 'RW'] },
  { player: 'RM', card: ['RM', 'RF', 'RW'] },
  { player: 'RF', card: ['RM', 'RF', 'RW'] },
  { player: 'LB', card: ['LB', 'LWB'] },
  { player: 'LWB', card: ['LB', 'LWB'] },
  { player: 'RB', card: ['RB', 'RWB'] },
  { player: 'RWB', card: ['RB', 'RWB'] },
];

/** Each marker's centre as a fraction of the pitch picture, attack at the top. The goalkeeper has none. */
export const positionsCoordinates: readonly PositionCoordinate[] = [
  { name: 'ST', x: 0.5, y: 0.1 },
  { name: 'RW', x: 0.82, y: 0.13 },
  { name: 'LW', x: 0.18, y: 0.13 },
  { name: 'CF', x: 0.5, y: 0.27 },
  { name: 'LF', x: 0.32, y: 0.19 },
  { name: 'RF', x: 0.68, y: 0.19 },
  { name: 'CAM', x: 0.5, y: 0.42 },
  { name: 'CM', x: 0.5, y: 0.55 },
  { name: 'RM', x: 0.82, y: 0.53 },
  { name: 'LM', x: 0.18, y: 0.53 },
  { name: 'CDM', x: 0.5, y: 0.7 },
  { name: 'LWB', x: 0.18, y: 0.72 },
  { name: 'RWB', x: 0.82, y: 0.72 },
  { name: 'CB', x: 0.5, y: 0.86 },
  { name: 'LB', x: 0.18, y: 0.86 },
  { name: 'RB', x: 0.82, y: 0.86 },
];

/** The top-left corner of each round marker of diameter `size`, on a picture of the given size. */
export function calculateComponentCoordinates(
  width: number,
  height: number,
  size: number,
  items: readonly PositionCoordinate[],
): Record<string, { x: number; y: number }> {
  return Object.fromEntries(
    items.map(({ name, x, y }) => [name, { x: x * width - size / 2, y: y * height - size / 2 }]),
  );
}

export function isPosition(code: string | null | undefined): code is Position {
  return playerAutoposition.some(({ player }) => player === code);
}
