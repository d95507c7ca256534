// The local server reads this file too: it must not import anything.

/** The settings that the operators can change without a new build, with their default values. */
export const remoteSettingDefaults = {
  reviewScoreThreshold: 15,
  postReviewScore: 4,
  squadReviewScore: 4,

  feedVersion: 2,
  maxPostImages: 10,
  maxTaggedPlayers: 10,
  stickerGenerationEnabled: true,

  avatarChangePrice: 130,
  playerPositionChangePrice: 50,
  nationChangePrice: 30,
  clubChangePrice: 40,
  nameChangePrice: 90,
  versionChangePrice: 250,

  initialCoins: 100000,
  initialBoosts: 2,
  tax: 0.01,
  positionChangePrice: 2000,
  minFantasySquadChemistry: 30,
  maxFantasySquads: 2,

  cardQuizEnterRestorationMinutes: 30,
  cardQuizMaxEnterRestorations: 3,

  /** Off by default on Android: see SettingsStore. */
  feedAd: true,
  feedAdFrequency: 3,
  firstFeedAdPosition: 1,
  postsPerInterstitialAd: 10,
  commonAdSessionTimeout: 60,
  commonAdSearchCounter: 2,
  commonAdUnitAdAndroid: 'common-interstitial-android',
  commonAdUnitAdIOS: 'common-interstitial-ios',
};

export type RemoteSettings = typeof remoteSettingDefaults;
