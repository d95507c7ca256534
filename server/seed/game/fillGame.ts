/*
 * Runs the steps that fill the game's tables, one after another with the same services and random
 * generator. Players come first, since the own cards are picked from them, and designs come before
 * the own cards that wear them.
 */
import { seasons } from '../../../app/game/seasons.ts';
import type { Random } from '../../base/Random.ts';
import { addPlayer } from '../../players/players.ts';
import type { Services } from '../../Services.ts';
import { regulars } from '../community/people.ts';
import { fillDesigns, fillOwnCards } from './collections.ts';
import { inventFootballers } from './footballers.ts';
import { fillQuizRecords } from './quizRecords.ts';
import { cardsOfSeason } from './seasonCards.ts';
import { fillFantasySquads, fillSquads } from './squads.ts';

export function fillPlayers({ db, clock }: Services, random: Random): void {
  const footballers = inventFootballers(random);
  const now = clock.now();
  const cards = seasons.flatMap((season) => cardsOfSeason(random, footballers, season, now));
  // A single transaction, so that the cards are added together or not at all. They are all
  // prepared before it starts.
  db.transaction(() => cards.forEach((card) => addPlayer(db, card, now)));
}

/** Adds the players of all seasons, and the users' squads and designs. The users must exist already. */
export function fillGame(services: Services, random: Random): void {
  const userIds = regulars.map((person) => person.id);
  // The steps share one generator, so a new or moved step changes what the following ones draw.
  for (const fill of [
    fillPlayers,
    fillSquads,
    fillDesigns,
    fillOwnCards,
    fillQuizRecords,
    fillFantasySquads,
  ]) {
    fill(services, random, userIds);
  }
}
