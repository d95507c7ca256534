import { MINUTE } from '../base/durations.ts';
import { Random } from '../base/Random.ts';
import type { Services } from '../Services.ts';
import { addLogins } from './addLogins.ts';
import { addCommunity } from './community/addCommunity.ts';
import { addPeople } from './community/addPeople.ts';
import { fillGame } from './game/fillGame.ts';
import { addAssets } from './library/addAssets.ts';
import { addTemplates } from './library/addTemplates.ts';

type Step = (services: Services, random: Random) => void | Promise<void>;

/** Run in this order. Each step has its own `Random`, so a change in one step doesn't affect the others. */
const steps: Record<string, Step> = {
  people: addPeople,
  logins: addLogins,
  game: fillGame,
  assets: addAssets,
  templates: addTemplates,
  community: addCommunity,
};

/**
 * Seeds an empty database with invented data: the same on every machine, with dates relative to today. Uses
 * one transaction, so that an interrupted start leaves no incomplete data. Nothing else may use the database
 * while it runs.
 */
export async function seedDatabase(services: Services): Promise<void> {
  services.db.begin(5 * MINUTE);
  try {
    // Another server may have filled the database while this one waited for the lock.
    const isEmpty = !services.db.get('SELECT 1 FROM users');
    for (const [name, step] of Object.entries(isEmpty ? steps : {})) await step(services, new Random(name));
    services.db.exec('COMMIT');
  } catch (error) {
    // Closing undoes the transaction. On a full disk SQLite has already done so, and ROLLBACK would fail.
    services.db.close();
    throw error;
  }
}
