/*
 * Chooses the cards for a seeded squad from a list of players. The wanted kind of player is
 * preferred in every slot, chance varies the choice, and players of similar rating step in where
 * none fits.
 */
import {
  autoPosition,
  canPlay,
  formationByName,
  squadPosition,
  type Position,
} from '../../../app/game/tables.ts';
import type { Random } from '../../base/Random.ts';
import type { Player } from '../../players/players.ts';
import { cardOf, type Card } from '../../squads/squadCards.ts';

interface SquadIdea {
  formation: string;
  /** Selects the players for this squad. Others with similar ratings fill the gaps. */
  likes: (player: Player) => boolean;
  /**
   * At most four have an effect, as the bench has four positions.
   */
  substitutes: number;
}

const bench: Position[] = ['ST', 'CM', 'CB', 'GK'];

/** Picks one of the best players for each slot, and never two cards of one footballer. */
export function pickLineUp(random: Random, players: Player[], idea: SquadIdea): Card[] {
  const formation = formationByName(idea.formation);
  // The starters come first, so that their slot numbers match those of the formation.
  const positions = [...formation.cards.map((slot) => slot.pos), ...bench.slice(0, idea.substitutes)];
  const liked = players.filter(idea.likes);
  // At least one player must be liked, or this is not a number and the ratings of the others
  // cannot be compared.
  const level = liked.reduce((sum, player) => sum + player.rating, 0) / liked.length;
  // With a draw of 0.5, a liked player rated 80 scores 84.5. One who is not liked, rated 76 where
  // the average is 80, scores 0.5.
  const appeal = (player: Player) =>
    (idea.likes(player) ? player.rating : -Math.abs(player.rating - level)) + random.next() * 9;
  const taken = new Set<string>();
  return positions.map((position, slot) => {
    // Chance is drawn once per candidate before comparing. Someone must be left for each position,
    // since reduce throws on an empty list.
    const { player } = players
      .filter((one) => !taken.has(one.globalId) && canPlay(one, position))
      .map((one) => ({ player: one, appeal: appeal(one) }))
      .reduce((best, next) => (next.appeal > best.appeal ? next : best));
    taken.add(player.globalId);
    return cardOf(player, {
      squadPosition: squadPosition(slot),
      position: autoPosition({ player }, formation, slot),
    });
  });
}
