import Constants from 'expo-constants';
import * as Updates from 'expo-updates';

import { syncStorage } from '../storage/syncStorage';

export interface UpdateMetadata {
  label: string;
  isFirstRun: boolean;
}

const LAST_RUN_KEY = 'lastRunUpdate';

// The native loader checks signatures only in builds with a certificate. All others take no updates.
const signed = Updates.isEnabled && Constants.expoConfig?.extra?.signedUpdates === true;
const runningId = Updates.isEmbeddedLaunch ? null : Updates.updateId;
const isFirstRun = runningId !== null && syncStorage.get(LAST_RUN_KEY) !== runningId;
if (isFirstRun) syncStorage.set(LAST_RUN_KEY, runningId);

export const updateService = {
  /** Returns the newer script bundle, or undefined if the running one is up to date. */
  async check(): Promise<{ mandatory: boolean } | undefined> {
    if (!signed) return undefined;
    const update = await Updates.checkForUpdateAsync();
    if (update.isRollBackToEmbedded) return { mandatory: true };
    if (!update.isAvailable) return undefined;
    const extra = 'extra' in update.manifest ? update.manifest.extra : undefined;
    return { mandatory: extra?.expoClient?.extra?.mandatoryUpdate === true };
  },

  /** Rejects if the bundle's signature is wrong. */
  async download(): Promise<void> {
    const result = await Updates.fetchUpdateAsync();
    if (!result.isNew && !result.isRollBackToEmbedded) throw new Error('The update is no longer offered');
  },

  /** Whether a restart would lose unsaved work. On phones it never does. */
  wouldLoseWork: (): boolean => false,

  /** Calls `listener` when a part of the code can't be loaded. A phone's bundle contains all its code. */
  onMissingCode(_listener: () => void): void {},

  /** Restarts into the downloaded bundle. */
  install: (): Promise<void> => Updates.reloadAsync(),

  /** The running update, or undefined if the app runs the bundle that it was installed with. */
  metadata: async (): Promise<UpdateMetadata | undefined> =>
    runningId === null ? undefined : { label: `u${runningId.slice(0, 8)}`, isFirstRun },
};
