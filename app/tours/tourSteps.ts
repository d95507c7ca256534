/*
 * Holds the tours as plain data: for a tour, its steps by key, with position, text key and
 * options. Nothing is translated or built here; `tours.ts` passes a group of rows to its `tour`
 * function, which turns them into a `CopilotScreen` on first use. Steps that several tours have in
 * common come from `layerSteps` or `SearchTabSelector`, or are repeated by hand. The closing
 * `satisfies` checks the rows against `StepRow` but keeps the literal step keys, so that a call
 * such as `getContext('FeedSelector')` can be checked against the tour's own keys.
 */
import type { TextKey } from '../i18n/tables.ts';

/**
 * One step without its key, which is the property name in `tourSteps` and is added when the tour
 * is built. The row is spread into the built step, so a new field here reaches `CopilotScreen`
 * too.
 */
export interface StepRow {
  /**
   * Unique within a tour, but gaps are fine: `ownProfile` goes from 4 to 7 and `searchPlayer` from
   * 3 to 5. The editor's tours use separate ranges: 1 to 8 for the editor itself, then 11, 21, 31,
   * 41 and 51 upwards. `layerSteps(11)` fills 11 to 15, so the text layer's own steps begin at 16.
   * A sixth common layer step would collide with those, and the later rows would have to move up.
   */
  order: number;
  /**
   * A key of the translation tables, not the text itself. `tours.ts` replaces it with the
   * translated text, which the tooltip also uses as its accessible label. Two steps may use the
   * same key, as the two kinds of squad details do.
   */
  text: TextKey;
  /**
   * Names the tutorial that explains the step further. When it is set, `CopilotTooltip` shows
   * "learn more" where "skip" would be, so such a step has no "skip" button. Leave it out for a
   * step that needs no more than its text.
   */
  tutorial?: 'userCards' | 'fantasySquad';
  /**
   * Set on steps that occur in more than one tour with the same key and text, such as `Avatar` in
   * both profile tours or `ApplyButton` in the editor and its layers. An equal key alone is no
   * reason for it: `SaveButton` is in `editor` and `feed` with different texts. The steps that
   * both squad details repeat do without it, as those two tours have the same tour key.
   */
  shared?: boolean;
}

/** The first five steps in the tour of each kind of layer with a frame. */
const layerSteps = (first: number) =>
  ({
    LayersButton: { order: first, text: 'copilot.editor.layersButton', shared: true },
    ApplyButton: { order: first + 1, text: 'copilot.editor.applyButton', shared: true },
    DeleteLayerButton: { order: first + 2, text: 'copilot.editor.deleteLayerButton', shared: true },
    CopyLayerButton: { order: first + 3, text: 'copilot.editor.copyLayerButton', shared: true },
    ScaleLayer: { order: first + 4, text: 'copilot.editor.scaleLayer', shared: true },
  }) as const;

/**
 * The common first step of the four search tours, whose own steps therefore start at 2. They
 * include it by shorthand, so the name of this constant is also the step key: renaming it would
 * rename the step in all four. Sharing the object is harmless, because `tour` copies a row before
 * it replaces the text.
 */
const SearchTabSelector = { order: 1, text: 'copilot.search.tabSelector', shared: true } as const;

/** The steps of every tour, by step key. The keys are stored on devices, so a renamed step is shown again. */
export const tourSteps = {
  editor: {
    NextButton: { order: 1, text: 'copilot.editor.nextButton' },
    SaveButton: { order: 2, text: 'copilot.editor.saveButton' },
    HistoryBackButton: { order: 3, text: 'copilot.editor.historyBackButton' },
    HistoryForwardButton: { order: 4, text: 'copilot.editor.historyForwardButton' },
    AISticker: { order: 5, text: 'copilot.editor.aiSticker' },
    LayersButton: { order: 6, text: 'copilot.editor.layersButton', shared: true },
    ApplyButton: { order: 7, text: 'copilot.editor.applyButton', shared: true },
    FilterMenu: { order: 8, text: 'copilot.editor.filterMenu' },
  },
  editorText: {
    ...layerSteps(11),
    ResizeText: { order: 16, text: 'copilot.editor.resizeText' },
    TextComponent: { order: 17, text: 'copilot.editor.textComponent' },
  },
  editorPlayer: {
    ...layerSteps(21),
    PlayerComponent: { order: 26, text: 'copilot.editor.playerComponent' },
    ReplacePlayerButton: { order: 27, text: 'copilot.editor.replacePlayerButton' },
    ResizeAllPlayersButton: { order: 28, text: 'copilot.editor.resizeAllPlayersButton' },
  },
  editorSquad: {
    ...layerSteps(31),
    ResizeSquad: { order: 36, text: 'copilot.editor.resizeSquad' },
  },
  editorImage: {
    ...layerSteps(41),
    FilterMenuImage: { order: 46, text: 'copilot.editor.filterImage' },
    ExtractPlayerMenu: { order: 47, text: 'copilot.editor.extractPlayerMenu' },
  },
  editorLightPlayer: {
    LightPlayer: { order: 51, text: 'copilot.editor.playerLightComponent' },
  },
  cardEditor: {
    CardSizeSelector: { order: 1, text: 'copilot.cardEditor.cardSizeSelector' },
    RaritySelector: { order: 2, text: 'copilot.cardEditor.raritySelector' },
    ColorsFastEdit: { order: 3, text: 'copilot.cardEditor.colorsFastEdit' },
  },
  assets: {
    TypeSelector: { order: 1, text: 'copilot.assets.typeSelector' },
    SearchInput: { order: 2, text: 'copilot.assets.searchInput' },
    AddButton: { order: 3, text: 'copilot.assets.addButton' },
  },
  squads: {
    TabSelector: { order: 1, text: 'copilot.squads.tabSelector', tutorial: 'fantasySquad' },
  },
  squadDetails: {
    SquadFormationSelector: { order: 1, text: 'copilot.squadDetails.squadFormationSelector' },
    SquadInfoTab: { order: 2, text: 'copilot.squadDetails.squadInfoTab' },
    ChemistryVersion: { order: 3, text: 'copilot.squadDetails.chemistryVersionSelector' },
    FantasySquadInfoTab: { order: 4, text: 'copilot.squadDetails.fantasySquadInfoTab' },
    ShareSquadButton: { order: 5, text: 'copilot.squadDetails.shareSquadButton' },
    CopySquadButton: { order: 6, text: 'copilot.squadDetails.copySquadButton' },
    PacksButton: { order: 7, text: 'copilot.squadDetails.packsButton' },
  },
  fantasySquadDetails: {
    SquadFormationSelector: { order: 1, text: 'copilot.squadDetails.squadFormationSelector' },
    FantasySquadInfoTab: { order: 2, text: 'copilot.squadDetails.fantasySquadInfoTab' },
    PacksButton: { order: 3, text: 'copilot.squadDetails.packsButton' },
  },
  feed: {
    FeedSelector: { order: 1, text: 'copilot.feed.feedSelector' },
    ActivityButton: { order: 2, text: 'copilot.feed.activityButton' },
    ChatButton: { order: 3, text: 'copilot.feed.chatButton' },
    ShareButton: { order: 4, text: 'copilot.feed.shareButton' },
    MessageButton: { order: 5, text: 'copilot.feed.messageButton' },
    SaveButton: { order: 6, text: 'copilot.feed.saveButton' },
  },
  othersProfile: {
    Avatar: { order: 1, text: 'copilot.profile.avatar', shared: true },
    LikesCount: { order: 2, text: 'copilot.profile.likesCount', shared: true },
    InAppRank: { order: 3, text: 'copilot.profile.inAppRank', tutorial: 'userCards', shared: true },
    FollowButton: { order: 4, text: 'copilot.profile.followButton' },
    DirectMessageButton: { order: 5, text: 'copilot.profile.directMessageButton' },
    ProfilePostsTab: { order: 6, text: 'copilot.profile.profilePostsTab' },
    UserCardsTab: { order: 7, text: 'copilot.profile.userCardsTab', tutorial: 'userCards' },
    FantasySquadTabs: { order: 8, text: 'copilot.profile.fantasySquadTabs', tutorial: 'fantasySquad' },
    LikedPostsTab: { order: 9, text: 'copilot.profile.likedPostsTab' },
    AllUserSquadsTab: { order: 10, text: 'copilot.profile.allUserSquadsTab' },
    HallOfFameTab: { order: 11, text: 'copilot.profile.hallOfFameTab' },
  },
  ownProfile: {
    Avatar: { order: 1, text: 'copilot.profile.avatar', shared: true },
    LikesCount: { order: 2, text: 'copilot.profile.likesCount', shared: true },
    InAppRank: { order: 3, text: 'copilot.profile.inAppRank', tutorial: 'userCards', shared: true },
    ClubNation: { order: 4, text: 'copilot.profile.clubNation' },
    EditProfileButton: { order: 7, text: 'copilot.profile.editProfileButton' },
  },
  searchPlayer: {
    SearchTabSelector,
    SeasonSelectorButton: { order: 2, text: 'copilot.search.seasonSelectorButton' },
    PlayerView: { order: 3, text: 'copilot.search.playerView' },
    PlayerFilterButton: { order: 5, text: 'copilot.search.playerFilterButton' },
    PlayerFilterPanelUpdated: { order: 6, text: 'copilot.search.playerFilterPanel' },
  },
  searchUsers: {
    SearchTabSelector,
    UserFilterPanel: { order: 2, text: 'copilot.search.userFilterPanel', tutorial: 'userCards' },
    AvatarRankBadge: { order: 3, text: 'copilot.search.avatarRankBadge', tutorial: 'userCards' },
  },
  searchSquads: {
    SearchTabSelector,
    SquadsSelector: { order: 2, text: 'copilot.search.squadsSelector', tutorial: 'fantasySquad' },
  },
  searchTag: {
    SearchTabSelector,
    DailyPostTag: { order: 2, text: 'copilot.search.dailyPostTag' },
  },
  seasonSelector: {
    Preseason24Button: { order: 1, text: 'copilot.seasonSelector.preseason24Button' },
  },
  playerDetails: {
    SharePlayerToSocialMediaButton: {
      order: 1,
      text: 'copilot.playerDetails.sharePlayerToSocialMediaButton',
    },
    SendPlayerToKoviraUserButton: { order: 2, text: 'copilot.playerDetails.sendPlayerToKoviraUserButton' },
    PlayerPostsButton: { order: 3, text: 'copilot.playerDetails.playerPostsButton' },
    ChemistryButton: { order: 4, text: 'copilot.playerDetails.chemistryButton' },
    CompareButton: { order: 5, text: 'copilot.playerDetails.compareButton' },
    RatingsTab: { order: 6, text: 'copilot.playerDetails.ratingsTab' },
    CareerButton: { order: 7, text: 'copilot.playerDetails.careerButton' },
  },
} satisfies Record<string, Record<string, StepRow>>;
