import type { Database } from '../base/Database.ts';

export function addCoins(db: Database, userId: string, amount: number): void {
  db.run('UPDATE users SET coins = coins + :amount WHERE id = :userId', { userId, amount });
}

/** Takes the coins and answers true, or takes nothing and answers false when they do not suffice. */
export function spendCoins(db: Database, userId: string, amount: number): boolean {
  const spend = 'UPDATE users SET coins = coins - :amount WHERE id = :userId AND :amount BETWEEN 0 AND coins';
  return db.run(spend, { userId, amount }) > 0;
}
