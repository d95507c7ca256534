import type { Database } from '../base/Database.ts';

/** A sum beyond 32 bits can't be answered, and one such squad or user would fail every list that holds it. */
export const MAX_COINS = 1_000_000_000;

export function addCoins(db: Database, userId: string, amount: number): void {
  db.run('UPDATE users SET coins = min(coins + :amount, :mostCoins) WHERE id = :userId', {
    userId,
    amount,
    mostCoins: MAX_COINS,
  });
}

/** Takes the coins and answers true, or takes nothing and answers false when they do not suffice. */
export function spendCoins(db: Database, userId: string, amount: number): boolean {
  const spend = 'UPDATE users SET coins = coins - :amount WHERE id = :userId AND :amount BETWEEN 0 AND coins';
  return db.run(spend, { userId, amount }) > 0;
}
