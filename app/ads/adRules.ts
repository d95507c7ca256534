/*
 * Logs ad impressions to analytics, or to the error log when they have no usable value, and
 * computes the wait before a retry.
 */
import { logAdImpression } from '../core/analytics';
import { logError } from '../core/errors/logError';
import type { Impression } from '../platform/ads/AdsModule';

/** Exponential backoff: 2, 4, 8, 16, 32 and then always 64 seconds. */
export const retryDelayMs = (failures: number): number => 2 ** Math.min(6, failures) * 1000;

export function reportImpression(placement: string, impression: Impression): void {
  // Zero still counts as a value; -1, anything lower and NaN go to the error log.
  if (impression.value > -1) return logAdImpression(impression);
  const { ad_unit_name, ad_source, ad_platform } = impression;
  logError(
    `Error Ad Impression: ${[placement, ad_unit_name, ad_source, ad_platform].join(', ')}`,
    'Error Ad Impression',
  );
}
