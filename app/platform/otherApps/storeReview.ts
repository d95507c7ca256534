import * as StoreReview from 'expo-store-review';

/** Asks the store for its review prompt. Rejects on a device that has none. */
export async function requestReview(): Promise<void> {
  if (!(await StoreReview.isAvailableAsync())) throw new Error('The review prompt is not available');
  await StoreReview.requestReview();
}
