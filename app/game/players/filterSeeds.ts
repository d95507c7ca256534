/*
 * Holds two fixed tables for a player search: the positions to ask for when a slot is empty, and a
 * few ready-made filters. The first needs a row for each Position, so a new position does not
 * compile until it has one. Its card lists are not symmetric: CAM lists CDM, but CDM does not list
 * CAM.
 */
import type { Position, PositionSwitch } from '../pitch/positions.ts';

/** The positions of the players proposed for an empty slot. A card can be switched to more positions. */
export const initialFilters: Readonly<Record<Position, PositionSwitch>> = {
  GK: { player: 'GK', card: ['GK'] },
  CB: { player: 'CB', card: ['CB'] },
  ST: { player: 'ST', card: ['CF', 'ST'] },
  CF: { player: 'CF', card: ['CAM', 'CF', 'ST'] },
  CM: { player: 'CM', card: ['CM', 'CDM', 'CAM'] },
  CAM: { player: 'CAM', card: ['CM', 'CDM', 'CAM', 'CF'] },
  CDM: { player: 'CDM', card: ['CM', 'CDM'] },
  LW: { player: 'LW', card: ['LM', 'LF', 'LW'] },
  LM: { player: 'LM', card: ['LM', 'LF', 'LW'] },
  LF: { player: 'LF', card: ['LM', 'LF', 'LW'] },
  RW: { player: 'RW', card: ['RM', 'RF', 'RW'] },
  RM: { player: 'RM', card: ['RM', 'RF', 'RW'] },
  RF: { player: 'RF', card: ['RM', 'RF', 'RW'] },
  LB: { player: 'LB', card: ['LWB', 'LB'] },
  LWB: { player: 'LWB', card: ['LWB', 'LB'] },
  RB: { player: 'RB', card: ['RWB', 'RB'] },
  RWB: { player: 'RWB', card: ['RWB', 'RB'] },
};

/**
 * For a nation, league or club, `image` and `id` hold the same string. `as const` keeps the
 * literal types and makes the rows read-only.
 */
export const popularFilters = [
  { name: 'ST', type: 'position', image: '', id: 'ST' },
  { name: 'France', type: 'nation', image: '18', id: '18' },
  { name: 'Brazil', type: 'nation', image: '54', id: '54' },
  { name: 'Serie A TIM', type: 'league', image: '31', id: '31' },
  { name: 'Premier League', type: 'league', image: '13', id: '13' },
  { name: 'FC Barcelona', type: 'club', image: '241', id: '241' },
  { name: 'Paris Saint-Germain', type: 'club', image: '73', id: '73' },
] as const;
