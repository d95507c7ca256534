import type { Database } from '../base/Database.ts';
import { notDeleted, type PostRow } from '../feed/posts.ts';
import { tagAsDayPost } from '../feed/tags.ts';
import { addAchievement } from './achievements.ts';
import { periods, type Period, type TimeRange } from './periods.ts';
import { contestStandings } from './standings.ts';

interface Awards {
  name: string;
  post: string;
  user?: string;
}

const awardsOf: Partial<Record<Period, Awards>> = {
  daily: { name: 'day', post: 'dayPost' },
  weekly: { name: 'week', post: 'weekPost', user: 'weekUser' },
  monthly: { name: 'month', post: 'monthPost', user: 'monthUser' },
};

const medals = ['Gold', 'Silver', 'Bronze'];

/** The minimum for an award. Without it, the only post of a quiet day would win with a single like. */
export const LIKES_FOR_AN_AWARD = 10;

/**
 * Gives the awards for a period that is over. The best post and users wear their badge during the next
 * period.
 */
export function giveAwards(db: Database, period: Period, { starts, ends }: TimeRange): void {
  const awards = awardsOf[period];
  if (!awards) return;
  const worn = { created: ends, wornUntil: periods[period](ends).ends };
  // After a wrong clock was corrected, the same period ends again. Its awards must not be given twice.
  const isOpen = (type: string) =>
    !db.get('SELECT 1 FROM achievements WHERE type = :type AND created = :ends', { type, ends });

  const best =
    isOpen(awards.post) &&
    db.get<PostRow>(
      `SELECT * FROM posts
     WHERE kind = 'post' AND created >= :starts AND created < :ends AND likesCount >= :likesForAnAward
       AND ${notDeleted()}
     ORDER BY likesCount DESC, created LIMIT 1`,
      { starts, ends, likesForAnAward: LIKES_FOR_AN_AWARD },
    );
  if (best) {
    db.run('UPDATE posts SET achievement = :type WHERE id = :id', { id: best.id, type: awards.post });
    if (period === 'daily') tagAsDayPost(db, best);
    const description = `Post of the ${awards.name}`;
    addAchievement(db, { userId: best.authorId, type: awards.post, description, ...worn });
  }

  if (!awards.user || !isOpen(awards.user)) return;
  for (const [place, user] of contestStandings(db, period, 0, { first: medals.length }).entries()) {
    const description = `${medals[place]} creator of the ${awards.name}`;
    addAchievement(db, { userId: user.id, type: awards.user, description, rank: place + 1, ...worn });
  }
}
