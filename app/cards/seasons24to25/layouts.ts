import { defineSheet, type Scaled } from '../sheets';

const column = { position: 'absolute', width: '0.2H', alignItems: 'center' } as const;
const rating = { fontFamily: 'CardDisplay-CondensedBold' } as const;
const position = { fontFamily: 'CardDisplay-CondensedMedium' } as const;
const badgeRow = {
  position: 'absolute',
  width: '1W',
  flexDirection: 'row',
  justifyContent: 'center',
} as const;
const name = {
  position: 'absolute',
  // The art is narrower than its box: a long name is cut before it reaches the rim.
  left: '0.14W',
  right: '0.14W',
  textAlign: 'center',
  fontFamily: 'CardDisplay-Bold',
  fontSize: '0.055H',
} as const;
const edgeColumn = { position: 'absolute', right: '0.001W' } as const;

export const regular24 = defineSheet({
  column: { ...column, top: '0.16H', left: '0.04H' },
  rating: { ...rating, fontSize: '0.09H', lineHeight: '0.12H' },
  position: { ...position, fontSize: '0.055H' },
  chemistry: { width: '0.085H', height: '0.085H' },
  firstOwner: { width: '0.06H', height: '0.06H' },
  altPositions: { ...edgeColumn, top: '0.2H' },
  info: { ...edgeColumn, top: '0.55H' },
  name: { ...name, top: '0.65H' },
  badgeRow: { ...badgeRow, top: '0.81H' },
  badge: { width: '0.065H', height: '0.065H', marginHorizontal: '0.009H' },
});

export const short24 = defineSheet({
  ...regular24,
  column: { ...column, top: '0.23H', left: '0.07H' },
  altPositions: { ...regular24.altPositions, right: '0.003W' },
  name: { ...name, top: '0.74H' },
  badgeRow: { ...badgeRow, top: '0.8H' },
});

export const regular25 = defineSheet({
  ...regular24,
  column: { ...column, top: '0.22H', left: '0.06H' },
  rating: { ...rating, fontSize: '0.09H' },
  position: { ...position, fontSize: '0.041H' },
});

export const short25 = defineSheet({
  ...short24,
  rating: { ...rating, fontSize: '0.13H' },
  position: { ...position, fontSize: '0.08H' },
  chemistry: { width: '0.095H', height: '0.095H' },
  name: { ...name, fontFamily: 'CardDisplay-CondensedBold', top: '0.61H', fontSize: '0.09H' },
  badgeRow: { ...badgeRow, top: '0.73H' },
  badge: { width: '0.125H', height: '0.125H', marginHorizontal: '0.015H' },
});

export type Layout = typeof regular24 | typeof short24 | typeof regular25 | typeof short25;
export type LayoutSheet = Scaled<Layout>;

const statRow = {
  position: 'absolute',
  left: '0.14W',
  right: '0.14W',
  flexDirection: 'row',
  justifyContent: 'space-between',
} as const;
const statText = { fontFamily: 'CardDisplay-CondensedMedium', textAlign: 'center' } as const;

/** The stats, the same in both seasons. With a chemistry bonus below them, they and the name move up. */
export const lettering = defineSheet({
  liftedName: { ...name, top: '0.61H' },
  statRow: { ...statRow, top: '0.71H' },
  liftedStatRow: { ...statRow, top: '0.67H' },
  statLabel: { ...statText, fontSize: '0.037H' },
  statValue: { ...statText, fontSize: '0.058H' },
  statBonus: { ...statText, fontSize: '0.038H' },
});
