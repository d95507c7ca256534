/*
 * Gives most users a few quiz results from the last three months, with scores added up from levels
 * that double in points.
 */
import type { Random } from '../../base/Random.ts';
import { DAY } from '../../base/durations.ts';
import type { Services } from '../../Services.ts';

/** Ten answers per level. Each level gives twice the points of the one before. */
function scoreOf(rightAnswers: number): number {
  // Doubling stops at the fourth level, so answers from the 31st on give 160. With 25 right
  // answers the sum is 10 * 20 + 10 * 40 + 5 * 80 = 1000.
  const points = Array.from(
    { length: rightAnswers },
    (_, answer) => 20 * 2 ** Math.min(Math.floor(answer / 10), 3),
  );
  return points.reduce((sum, point) => sum + point, 0);
}

export function fillQuizRecords({ db, clock }: Services, random: Random, userIds: string[]): void {
  for (const ownerId of userIds.filter((_, index) => index < 8 || random.chance(0.7))) {
    const skill = random.int(8, 44);
    for (let game = random.int(2, 8); game > 0; game--) {
      db.insert('quiz_records', {
        id: `quiz-${ownerId}-${game}`,
        ownerId,
        score: scoreOf(random.int(2, skill)) * (random.chance(0.12) ? 2 : 1),
        created: clock.now() - Math.round((0.01 + random.next() ** 2.5 * 90) * DAY),
      });
    }
  }
}
