import type { Database } from '../base/Database.ts';

/** GraphQL integers have 32 bits. A user or squad with more coins would break every list that contains it. */
export const MAX_COINS = 1_000_000_000;

export function addCoins(db: Database, userId: string, amount: number): void {
  db.run('UPDATE users SET coins = min(coins + :amount, :maxCoins) WHERE id = :userId', {
    userId,
    amount,
    maxCoins: MAX_COINS,
  });
}

/** Returns whether the user had enough coins. If not, nothing is spent. */
export function spendCoins(db: Database, userId: string, amount: number): boolean {
  const spend = 'UPDATE users SET coins = coins - :amount WHERE id = :userId AND :amount BETWEEN 0 AND coins';
  return db.run(spend, { userId, amount }) > 0;
}
