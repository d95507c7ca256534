import * as StoreReview from 'expo-store-review';

/** Opens the store's review prompt. Rejects if the device has none. */
export async function requestReview(): Promise<void> {
  if (!(await StoreReview.isAvailableAsync())) throw new Error('The review prompt is not available');
  await StoreReview.requestReview();
}
