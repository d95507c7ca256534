import Constants from 'expo-constants';
import * as Updates from 'expo-updates';

import { syncStorage } from '../storage/syncStorage';

export interface UpdateMetadata {
  label: string;
  isFirstRun: boolean;
}

const LAST_RUN_KEY = 'lastRunUpdate';

// Only with a certificate does the native loader check signatures, so without one no update is taken.
const signed = Updates.isEnabled && Constants.expoConfig?.extra?.signedUpdates === true;
const runningId = Updates.isEmbeddedLaunch ? null : Updates.updateId;
const isFirstRun = runningId !== null && syncStorage.get(LAST_RUN_KEY) !== runningId;
if (isFirstRun) syncStorage.set(LAST_RUN_KEY, runningId);

export const updateService = {
  /** A newer script bundle, or nothing when the running one is up to date. */
  async check(): Promise<{ mandatory: boolean } | undefined> {
    if (!signed) return undefined;
    const answer = await Updates.checkForUpdateAsync();
    if (answer.isRollBackToEmbedded) return { mandatory: true };
    if (!answer.isAvailable) return undefined;
    const extra = 'extra' in answer.manifest ? answer.manifest.extra : undefined;
    return { mandatory: extra?.expoClient?.extra?.mandatoryUpdate === true };
  },

  /** Rejects for a bundle whose signature is wrong. */
  async download(): Promise<void> {
    const result = await Updates.fetchUpdateAsync();
    if (!result.isNew && !result.isRollBackToEmbedded) throw new Error('The update is no longer offered');
  },

  /** Phones keep unsaved work through a restart. */
  wouldLoseWork: (): boolean => false,

  /** A phone's bundle has all its code. */
  onMissingCode(_listener: () => void): void {},

  /** Restarts into the downloaded bundle. */
  install: (): Promise<void> => Updates.reloadAsync(),

  /** The running update; nothing while the app runs the bundle it came with. */
  metadata: async (): Promise<UpdateMetadata | undefined> =>
    runningId === null ? undefined : { label: `u${runningId.slice(0, 8)}`, isFirstRun },
};
