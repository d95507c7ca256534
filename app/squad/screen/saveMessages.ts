import { AnalyticsEventType, logAnalyticEvent } from '../../core/analytics';
import { showError, showSuccess } from '../../core/errors/flashMessages';
import { rootStore } from '../../core/rootStore';
import { smoothTimer } from '../../core/timers';
import { tr } from '../../i18n/tr';

const AD_DELAY_MS = 2500;

export function showSquadError(action: 'Save' | 'Edit' | 'Copy' | 'Delete', failure: unknown): void {
  showError(
    tr('error'),
    tr('fantasySquad.squadError', { action: tr(`fantasySquad.action${action}`) }),
    failure,
  );
}

export const showEmptySquadError = () => showError(tr('error'), tr('screens.squads.emptySquad'));

export const showCompleted = () => showSuccess(tr('common.wellDone'));

export function countCreatedSquad(event: 'CreateSquad' | 'CreateFantasySquad'): void {
  const { profile, ad } = rootStore;
  profile.squadCreated();
  logAnalyticEvent(AnalyticsEventType[event]);
  if (!profile.showStoreReview) smoothTimer(() => ad.showInterstitialAdForNewSquad(), AD_DELAY_MS);
}
