import { analyticsService, type EventParameters } from '../platform/tracking/analyticsService';
import { crashLog } from '../platform/tracking/crashLog';
import { crashReporting } from '../platform/tracking/crashReporting';
import { logCatch } from './errors/logError';

// The operator's reports use these event and parameter names, so they can't change.
export const AnalyticsEventType = {
  PostButton: 'postButton',
  CreateSquad: 'createSquad',
  CreateFantasySquad: 'createFantasySquad',
  Post: 'post',
  PostWithInstagram: 'postWithInstagram',
} as const;

/** Runs a tracking call. If it rejects or throws, the user's action must not fail. */
function track(context: string, call: () => Promise<void>): void {
  new Promise<void>((resolve) => resolve(call())).catch(logCatch(context));
}

export function setUserId(id: string): void {
  track('Unable to set user Id', () => analyticsService.setUserId(id));
  track('Unable to set user Id', () => crashLog.setUserId(id));
}

export function setColorTheme(theme?: 'light' | 'dark' | null): void {
  track('Unable to set color mode', () => analyticsService.setUserProperty('colorTheme', theme ?? 'none'));
}

export function setCurrentVersion(label?: string): void {
  track('Unable to set package version', () =>
    analyticsService.setUserProperty('packageVersion', label ?? 'none'),
  );
}

export function setAdvertiserTracking(status: string): void {
  track('Unable to set ATT status', () => analyticsService.setAdvertiserTracking(status));
}

export function logCurrentScreen(screenName: string): void {
  track('Unable to log event', () => analyticsService.logEvent('screen_view', { screen_name: screenName }));
  track('Unable to log event', () => analyticsService.logEvent(`Page_${screenName}`, {}));
  track('Unable to log event', () => analyticsService.logAppEvent(screenName));
  crashReporting.setTransactionName(screenName);
}

export function logAnalyticEvent(name: string, parameters?: EventParameters): void {
  track(`Unable to log: ${name}`, () => analyticsService.logEvent(name, parameters));
}

export function logSearch(term: string): void {
  track('Unable to log: Search', () => analyticsService.logEvent('search', { search_term: term }));
}

export const logShare = (method: string) => logAnalyticEvent('share', { method });
export const logAddFilter = ({ type }: { type: string }) => logAnalyticEvent('add_filter', { type });
export const logSortOrderChanged = (order: number) => logAnalyticEvent('sort_order_changed', { order });
export const logFeedImpression = (count: number) => logAnalyticEvent('feed_impression', { count });
export const logShowReview = () => logAnalyticEvent('show_review');
export const logShowFeedback = () => logAnalyticEvent('show_feedback');
export const logUserDeleteAccount = (username: string | undefined) =>
  logAnalyticEvent('delete_account', { username });
export const logUserSignedOut = () => logAnalyticEvent('logout');
export const logCreateFantasySquad = () => logAnalyticEvent('create_fantasy_squad');
export const logAdImpression = (impression: EventParameters) => logAnalyticEvent('ad_impression', impression);
export const logAdCommonAdRequested = ({ adUnit }: { adUnit: string }) =>
  logAnalyticEvent('ad_common_requested', { adUnit });
export const logAdCommonAdLoaded = ({ adUnit }: { adUnit: string }) =>
  logAnalyticEvent('ad_common_loaded', { adUnit });
export const logAdCommonAdShowing = ({ unitAd, placement }: { unitAd: string; placement: string }) =>
  logAnalyticEvent('ad_common_showing', { unitAd, placement });
