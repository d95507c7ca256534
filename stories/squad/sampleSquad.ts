/*
 * Builds a squad of thirteen sample cards with ties of nation, league and club. The place in
 * `players` is the slot, which also decides the price and the flags, so moving a row changes more
 * than its position.
 */
import { formationByName, makeDefaultPlayer } from '../../app/game/tables';
import { makePlayer, type SquadCard } from '../../app/squad/model/squadCard';
import { type SampleName, samplePlayer } from '../cards/samplePlayers';

const paris = { nation: '18', league: '16', club: '73' };
const barcelona = { nation: '45', league: '53', club: '241' };

/** In the order of the slots of a 4-3-3. The last two are on the bench. */
const players: [name: string, SampleName, ties?: Partial<typeof paris>][] = [
  ['Mori', 'No club', { ...paris, nation: '163' }],
  ['Roux', 'Striker'],
  ['Zézinho', 'Icon'],
  ['Navarro', 'Special'],
  ['Okafor', 'Hero'],
  ['Vidal', 'Striker', barcelona],
  ['Perrin', 'Striker'],
  ['Garnier', 'Striker'],
  ['Serra', 'Striker', barcelona],
  ['Wojciechowski', 'Long name'],
  ['Brandt', 'Keeper'],
  ['Lind', 'No face'],
  ['Faure', 'Striker'],
];

export const sampleSquad: SquadCard[] = players.map(([name, sample, ties], slot) => {
  // A slot for which the formation has no card falls back to 'ST'.
  const position = formationByName('433').cards[slot]?.pos ?? 'ST';
  const look = samplePlayer(sample, '25', { ...ties, position, shortname: name, person: slot * 7 });
  // Later sources win. The name is the id, so no two players may share one. Slot 4 costs 9000 + 4
  // * 750 = 12,000.
  const player = Object.assign(makeDefaultPlayer(name), look, { id: name, latestPsPrice: 9000 + slot * 750 });
  return { ...makePlayer(player, slot), temp: slot === 5, purchasePrice: slot % 2 ? undefined : 12_000 };
});
