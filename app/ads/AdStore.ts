import { action, makeObservable, observable, reaction, runInAction, when } from 'mobx';

import {
  logAdCommonAdLoaded,
  logAdCommonAdRequested,
  logAdCommonAdShowing,
  setAdvertiserTracking,
} from '../core/analytics';
import { envSettings } from '../core/envSettings';
import { logError } from '../core/errors/logError';
import type { SettingsStore } from '../core/stores/SettingsStore';
import { smoothTimer } from '../core/timers';
import { appState } from '../platform/device/appState';
import { uiPriority } from '../platform/dialogs/uiPriority';
import type { Unsubscribe } from '../platform/Listeners';
import { reportImpression, retryDelayMs } from './adRules';
import { type AdsBridge, adsBridge } from './adsBridge';
import { promptToSharePost } from './sharePostPrompt';

/** In milliseconds. */
const delays = {
  show: 300,
  loadAfterClosing: 2000,
  loadAfterFailedDisplay: 5000,
  loadUserPostsAd: 45_000,
  afterSharePrompt: 2500,
  shortestPeriod: 10_000,
};

/**
 * A picked player counts 1. A new squad and a new post count 3, and so does an ad period that has lasted for
 * `commonAdSessionTimeout` seconds.
 */
const BIG_EVENT = 3;

/** Starts the ad network, and decides when full-screen ads (interstitials) are loaded and shown. */
export class AdStore {
  appLovinInitialized = false;
  /** When the current ad period began. Each return to the app begins a new one. */
  sessionStartTime = Date.now();
  playerSearchCounter = 0;
  adPendingToShow = false;
  commonAdLoaded = false;
  userPostsAdLoaded = false;
  retryAttempt = 0;

  readonly #settings: SettingsStore;
  readonly #bridge: AdsBridge;
  #endSection: Unsubscribe | undefined;

  constructor(
    settings: SettingsStore,
    bridge = adsBridge,
    app: Pick<typeof appState, 'onChange'> = appState,
  ) {
    this.#settings = settings;
    this.#bridge = bridge;
    makeObservable(this, {
      appLovinInitialized: observable,
      sessionStartTime: observable,
      playerSearchCounter: observable,
      adPendingToShow: observable,
      showAdPendingToShow: action,
      loadAllInterstitialAd: action,
      showInterstitialAdForCommon: action,
      trackSearchPlayerEvent: action,
    });

    uiPriority.subscribe(() => this.showAdPendingToShow());
    bridge.initAppLovinPlugin('v2', envSettings.appLovinSdkKey, ({ ATTStatus }) => {
      runInAction(() => (this.appLovinInitialized = true));
      setAdvertiserTracking(ATTStatus);
    });
    reaction(
      () => settings.commonAdUnitAd,
      (adUnit) => this.addInterstitialAdListeners(adUnit, 'Common'),
      { fireImmediately: true },
    );
    this.addInterstitialAdListeners(settings.userPostsInterstitialAdUnitAd, 'UserPostsInterstitial');
    when(
      () => this.loadCommonAd,
      () => {
        this.loadAllInterstitialAd();
        app.onChange((state) => {
          if (state === 'active' && this.#periodAge >= delays.shortestPeriod) this.loadAllInterstitialAd();
        });
      },
    );
  }

  get showAd(): boolean {
    return this.appLovinInitialized;
  }

  get loadCommonAd(): boolean {
    const { commonAdSessionTimeout, commonAdSearchCounter } = this.#settings;
    return this.showAd && commonAdSessionTimeout !== undefined && commonAdSearchCounter !== undefined;
  }

  // Not `computed`: a cached value would not change with time.
  get showCommonAd(): boolean {
    return this.#commonAdIsDue && !this.isInCriticalSection;
  }

  get feedAd(): boolean | undefined {
    return this.#settings.feedAd;
  }

  get feedAdFrequency(): number | undefined {
    return this.#settings.feedAdFrequency;
  }

  get firstFeedAdPosition(): number | undefined {
    return this.#settings.firstFeedAdPosition;
  }

  get postsPerInterstitialAd(): number | undefined {
    return this.#settings.postsPerInterstitialAd;
  }

  setAppLovinUserId(id: string): void {
    this.#bridge.setAppLovinUserId(id);
  }

  setUserEmail(email: string): void {
    if (this.appLovinInitialized) this.#bridge.setAppLovinUserEmail(email);
  }

  /** Blocks full-screen ads until `exitCriticalSection`. Sections can't be nested. */
  enterCriticalSection(): void {
    this.#endSection ??= uiPriority.claim('work');
  }

  exitCriticalSection(): void {
    this.#endSection?.();
    this.#endSection = undefined;
  }

  /** Also true while the user does anything else that an ad would interrupt. */
  get isInCriticalSection(): boolean {
    return !uiPriority.isFree('ad');
  }

  showAdPendingToShow(): void {
    if (!this.adPendingToShow || this.isInCriticalSection) return;
    this.adPendingToShow = false;
    this.showInterstitialAdForCommon();
  }

  trackSearchPlayerEvent(count = 1): void {
    this.playerSearchCounter += count;
    this.showInterstitialAdForCommon();
  }

  showInterstitialAdForNewSquad(): void {
    this.trackSearchPlayerEvent(BIG_EVENT);
  }

  showInterstitialAdForNewPost(): void {
    this.trackSearchPlayerEvent(BIG_EVENT);
  }

  showSharePost(postId: string | undefined, previewUrl: string): void {
    if (!postId) return;
    promptToSharePost(postId, previewUrl, () => {
      smoothTimer(() => this.showInterstitialAdForNewPost(), delays.afterSharePrompt);
    });
  }

  showInterstitialAdForCommon(): void {
    if (!this.#commonAdIsDue) return;
    if (this.isInCriticalSection) {
      this.adPendingToShow = true;
      return;
    }
    smoothTimer(() => {
      // During the delay, the user may have opened a screen such as the quiz.
      if (this.isInCriticalSection) return this.showInterstitialAdForCommon();
      const unitAd = this.#settings.commonAdUnitAd ?? '';
      logAdCommonAdShowing({ unitAd, placement: 'Common' });
      this.#bridge.showInterstitialAd(unitAd, 'Common', () => {
        logError('Error showing Ad: Common. Ad is not ready', 'Ad is not ready');
        this.commonAdLoaded = false;
        this.loadInterstitialAdForCommon();
      });
    }, delays.show);
  }

  /** In a critical section, the ad is skipped, not postponed. */
  showUserPostsInterstitialAd(): void {
    if (!this.showAd || !this.userPostsAdLoaded || this.isInCriticalSection) return;
    smoothTimer(() => {
      if (this.isInCriticalSection) return;
      this.#bridge.showInterstitialAd(
        this.#settings.userPostsInterstitialAdUnitAd,
        'UserPostsInterstitial',
        () => {
          logError('Error showing Ad: Post. Ad is not ready', 'Ad is not ready');
          this.userPostsAdLoaded = false;
          this.loadUserPostsInterstitialAd();
        },
      );
    }, delays.show);
  }

  /** Begins an ad period and schedules its ads. */
  loadAllInterstitialAd(): void {
    const seconds = this.#settings.commonAdSessionTimeout ?? 0;
    this.sessionStartTime = Date.now();
    setTimeout(() => this.loadInterstitialAdForCommon(), (seconds / 2) * 1000);
    setTimeout(() => this.loadUserPostsInterstitialAd(), delays.loadUserPostsAd);
    setTimeout(() => this.trackSearchPlayerEvent(BIG_EVENT), (seconds + 2) * 1000);
  }

  loadInterstitialAdForCommon(): void {
    if (this.commonAdLoaded) return;
    this.#onceEnabled(() => {
      const adUnit = this.#settings.commonAdUnitAd ?? '';
      logAdCommonAdRequested({ adUnit });
      this.#bridge.loadInterstitialAd(adUnit);
    });
  }

  loadUserPostsInterstitialAd(): void {
    if (this.userPostsAdLoaded) return;
    this.#onceEnabled(() => this.#bridge.loadInterstitialAd(this.#settings.userPostsInterstitialAdUnitAd));
  }

  addInterstitialAdListeners(adUnit: string | undefined, name: string): void {
    if (!adUnit) return;
    const bridge = this.#bridge;
    const loadIn = (delay: number) => void setTimeout(() => bridge.loadInterstitialAd(adUnit), delay);
    const replaceIn = (delay: number) => () => {
      this.#markLoaded(adUnit, false);
      loadIn(delay);
    };
    bridge.addOnInterstitialAdImpressionListener(adUnit, (impression) => reportImpression(name, impression));
    bridge.addOnInterstitialAdErrorListener(adUnit, (message) => {
      loadIn(retryDelayMs(++this.retryAttempt));
      logError(`Error loading Ad: ${name}`, message);
    });
    bridge.addDidFailToDisplayInterstitialAd(adUnit, replaceIn(delays.loadAfterFailedDisplay));
    bridge.addHiddenInterstitialAd(adUnit, replaceIn(delays.loadAfterClosing));
    bridge.addLoadedInterstitialAd(adUnit, () => {
      this.#markLoaded(adUnit, true);
      if (adUnit === this.#settings.commonAdUnitAd) logAdCommonAdLoaded({ adUnit });
    });
  }

  get #periodAge(): number {
    return Date.now() - this.sessionStartTime;
  }

  get #commonAdIsDue(): boolean {
    const { commonAdSessionTimeout = Infinity, commonAdSearchCounter = Infinity } = this.#settings;
    return (
      this.showAd &&
      this.commonAdLoaded &&
      this.#periodAge > commonAdSessionTimeout * 1000 &&
      this.playerSearchCounter > commonAdSearchCounter
    );
  }

  #markLoaded(adUnit: string, loaded: boolean): void {
    if (adUnit === this.#settings.commonAdUnitAd) this.commonAdLoaded = loaded;
    if (adUnit === this.#settings.userPostsInterstitialAdUnitAd) this.userPostsAdLoaded = loaded;
  }

  #onceEnabled(work: () => void): void {
    when(() => this.showAd, work);
  }
}
