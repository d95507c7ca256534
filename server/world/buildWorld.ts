import { minute } from '../base/durations.ts';
import { Random } from '../base/Random.ts';
import type { Services } from '../Services.ts';
import { addLogins } from './addLogins.ts';
import { addCommunity } from './community/addCommunity.ts';
import { addPeople } from './community/addPeople.ts';
import { fillGame } from './game/fillGame.ts';
import { addAssets } from './library/addAssets.ts';
import { addTemplates } from './library/addTemplates.ts';

type Step = (services: Services, random: Random) => void | Promise<void>;

/** In order. Each step has a chance of its own, so a change in one does not reshuffle the others. */
const steps: Record<string, Step> = {
  people: addPeople,
  logins: addLogins,
  game: fillGame,
  assets: addAssets,
  templates: addTemplates,
  community: addCommunity,
};

/**
 * Fills an empty data file with an invented world: the same on every machine, dated back from today.
 * All or nothing, or a start that was cut short would leave half a world for good. Nothing else may use
 * the database meanwhile.
 */
export async function buildWorld(services: Services): Promise<void> {
  services.db.begin(5 * minute);
  try {
    // Another server that was started at the same moment may have filled it while this one waited.
    const isEmpty = !services.db.get('SELECT 1 FROM users');
    for (const [name, step] of Object.entries(isEmpty ? steps : {})) await step(services, new Random(name));
    services.db.exec('COMMIT');
  } catch (error) {
    // Undoes everything. A full disk has done so by itself, and a ROLLBACK would fail on it.
    services.db.close();
    throw error;
  }
}
