// All stacks and their screens. A screen that belongs to no particular stack is one of the `sharedScreens`.
import {
  AuthNavigatorNodes as Auth,
  ChatNavigatorNodes as Chat,
  DomainNavigatorNodes as Tab,
  EditorNavigatorNodes as Editor,
  FeedNavigatorNodes as Feed,
  PLAYERS_LIST_INTERNAL,
  ProfileNavigatorNodes as Profile,
  RootNavigatorNodes as Root,
  SearchNavigatorNodes as Search,
  SquadNavigatorNodes as Squad,
} from '../core/navigation/routes';
import { resolvedThemes, type Theme } from '../core/theme/themes';
import { tr } from '../i18n/tr';
import { chatTitle } from '../messaging/chat/chatHeader';
import { appInfo } from '../platform/device/appInfo';
import { KoviraCoins } from '../quiz/KoviraCoins';
import { BackButton } from '../ui';
import { NewChatButton } from './headerButtons';
import type { RouteTable } from './ScreenStack';

/** These screens are dark in both themes, so their background must be dark too. */
const dark = { contentStyle: { backgroundColor: resolvedThemes.dark['background-basic-color-1'] } };

/**
 * The terms and privacy screens get no dark background here, and other options again in
 * `signedInStack` and `profileStack`. `satisfies` checks the entries but keeps the exact keys,
 * which `OtherScreens` reads. An annotation as `RouteTable` would lose them.
 */
export const signedOutStack = {
  [Auth.Onboarding]: dark,
  [Auth.SignIn]: dark,
  [Auth.SignUp]: dark,
  [Auth.ForgotPassword]: dark,
  [Auth.SetUsername]: dark,
  [Profile.Terms]: {},
  [Profile.Privacy]: {},
} satisfies RouteTable;

// These screens have their own headers. The title is for the browser tab.
const modal = { presentation: 'containedModal' } as const;
/**
 * Creating a post, sharing a squad and sharing a player use the same options, so a change here
 * affects all three routes.
 */
const newPost = { ...modal, title: tr('screens.posts.createTitle') };

/**
 * `Root.Domain` is the only entry that isn't a modal; the others open over it. `Squad.PlayersList`
 * is also in `squadStack` with a title and no `modal`, so how it opens depends on which navigator
 * handles the navigation.
 */
export const signedInStack = {
  [Root.Domain]: {},
  [Root.Editor]: modal,
  [Feed.CreatePost]: newPost,
  [Profile.Terms]: { ...modal, title: tr('screens.profile.settings.terms') },
  [Profile.Privacy]: { ...modal, title: tr('screens.profile.settings.privacy') },
  [Profile.Tutorials]: modal,
  [Feed.ShareSquadPost]: newPost,
  [Feed.SharePlayerPost]: newPost,
  [Feed.BestPackPlayer]: modal,
  [Root.Feedback]: { ...modal, title: tr('feedback.title') },
  [Squad.PlayersList]: modal,
} satisfies RouteTable;

const backButton = { headerLeft: () => <BackButton /> };

/**
 * Gives the header and the content the same theme colour. The colour depends on the theme, so
 * these options can't be a fixed object. The unused first parameter has to stay, because the theme
 * is passed second.
 */
function workbench(_params: unknown, theme: Theme) {
  const background = { backgroundColor: theme['background-basic-color-2'] };
  return { headerStyle: background, contentStyle: background };
}

/**
 * A transparent header lies over the content and takes no room, so these screens start at the top
 * edge and must keep their own content clear of the header.
 */
const overlay = {
  animation: 'fade',
  headerTransparent: true,
  headerStyle: { backgroundColor: 'transparent' },
} as const;

/**
 * An entry is either a fixed object or a function of the parameters and the theme. For
 * `Editor.AssetsGroup`, `gestureEnabled` is false on Android and true on any other system.
 */
const editorScreens = {
  [Editor.NewPost]: { title: tr('screens.newPost.title'), ...backButton },
  [Editor.GradientPicker]: { title: tr('screens.newPost.gradientPicker') },
  [Editor.Editor]: workbench,
  [Editor.CardEditor]: workbench,
  // `workbench` has to be called here. Spreading the function itself would copy none of its
  // options.
  [Editor.PlayerEditor]: (params, theme) => ({
    ...workbench(params, theme),
    ...backButton,
    headerRight: () => <KoviraCoins />,
  }),
  [Editor.ImageFilter]: workbench,
  [Editor.TextEditor]: overlay,
  [Editor.PlayerImageEditor]: overlay,
  [Editor.RarityEditor]: overlay,
  [Editor.ImageEnhancement]: {},
  [Editor.ImageGrid]: { title: tr('screens.contentCreator.selectImage') },
  [Editor.AssetsGroup]: { ...backButton, gestureEnabled: appInfo.system !== 'android' },
  [Editor.RarityStore]: {},
  [Editor.UserCardsRarityStore]: {},
  [Editor.SharingList]: {},
  [Editor.TemplateSharingList]: {},
  [Editor.TemplateStore]: {},
  [Editor.Colors]: { title: tr('screens.newPost.colorPicker') },
} satisfies RouteTable;

/**
 * The list under its own route, as the first screen of `playersListStack`. That stack also
 * receives `Squad.PlayersList` from `sharedScreens`, without this back button.
 */
const playersListScreens = {
  [PLAYERS_LIST_INTERNAL]: { title: tr('screens.playersList.title'), ...backButton },
} satisfies RouteTable;

const feedTab = {
  [Feed.Feed]: {},
  [Feed.Activity]: { title: tr('screens.activity.title') },
} satisfies RouteTable;

const searchTab = {
  [Search.SearchRoot]: { title: tr('screens.search.title') },
} satisfies RouteTable;

const squadTab = {
  [Squad.SquadsRoot]: { title: tr('screens.squads.title') },
  [Squad.FantasyPromo]: { title: 'Fantasy' },
  [Squad.SelectMarketPlatform]: { title: tr('fantasySquad.selectPlatform') },
} satisfies RouteTable;

const chatStack = {
  [Chat.Conversations]: {
    title: tr('screens.chat.conversationsTitle'),
    // Rendered by the header of the conversations screen, whose route `NewChatButton` passes on.
    headerRight: () => <NewChatButton />,
  },
  [Chat.Contacts]: { title: tr('screens.chat.empty.button') },
  [Chat.Messages]: (params) => ({ title: chatTitle(params) }),
} satisfies RouteTable;

const feedStack = {
  [Feed.TagFeed]: (params) => ({ title: `#${params?.tag ?? ''}` }),
  [Feed.Comments]: { title: tr('screens.comments.title') },
  [Feed.PlayerComments]: { title: tr('screens.comments.title') },
  [Feed.SquadComments]: { title: tr('screens.comments.title') },
  [Feed.UserPosts]: { title: tr('screens.posts.title') },
  [Feed.UserLikesAndCommentsPosts]: { title: tr('screens.profile.likes') },
  [Feed.BestPlayerPosts]: { title: tr('screens.feed.playerPosts') },
  [Feed.RecentPlayerPosts]: { title: tr('screens.feed.playerPosts') },
  [Feed.SelectorList]: {},
  ...chatStack,
} satisfies RouteTable;

/**
 * The order matters in `tabStacks`: the profile tab takes its first screen from the top of this
 * table, so `Profile.CurrentUserProfile` has to stay there.
 */
const profileStack = {
  [Profile.CurrentUserProfile]: {},
  [Profile.UserReward]: { title: tr('fantasySquad.reward') },
  [Profile.UserByNameProfile]: {},
  [Profile.UserByIdProfile]: {},
  [Profile.FollowersList]: { title: tr('screens.followers.title') },
  [Profile.FollowingList]: { title: tr('screens.following.title') },
  [Profile.LikedList]: { title: tr('screens.feed.likes') },
  [Profile.PlayerLikedList]: { title: tr('screens.feed.likes') },
  [Profile.SquadLikedList]: { title: tr('screens.feed.likes') },
  [Profile.AchievementSelector]: { title: tr('screens.profile.achievements.title') },
  [Profile.EditProfile]: { title: tr('screens.editProfile.title') },
  [Profile.EditUsername]: { title: tr('screens.setUsername.username') },
  [Profile.EditEmail]: { title: tr('screens.signUp.email') },
  [Profile.DarkMode]: { title: tr('screens.profile.settings.darkMode') },
  [Profile.Terms]: { title: tr('screens.profile.settings.terms') },
  [Profile.Privacy]: { title: tr('screens.profile.settings.privacy') },
  [Profile.Report]: { title: tr('screens.profile.settings.reportIssue') },
  [Profile.BlockedUsers]: { title: tr('screens.profile.settings.blockedUsers') },
} satisfies RouteTable;

/** A swipe back would lose an unsaved squad. */
const noSwipeBack = { gestureEnabled: false };

const squadStack = {
  [Squad.QuizStore]: { title: tr('screens.cardQuiz.store'), headerRight: () => <KoviraCoins /> },
  [Squad.SquadSelector]: { title: tr('screens.squads.title') },
  [Squad.Squad]: noSwipeBack,
  [Squad.PlayersList]: { title: tr('screens.playersList.title') },
  // Expects the player nested in the parameters, unlike `Squad.PlayerDetails`, which expects
  // `fullname` at the top level.
  [Squad.Seasons]: (params) => ({ title: params?.player?.fullname ?? '' }),
  [Squad.CardQuiz]: noSwipeBack,
  [Squad.FantasySquad]: noSwipeBack,
  [Squad.FantasyTransaction]: { title: tr('fantasySquad.confirmChanges') },
  [Squad.Reward]: { title: tr('fantasySquad.reward') },
  [Squad.PacksList]: { title: tr('fantasySquad.packs') },
  [Squad.Pack]: { title: tr('fantasySquad.pack') },
  [Squad.SeasonSelector]: { title: tr('screens.seasonSelector.title') },
  [Squad.PlayerDetails]: (params) => ({ title: params?.fullname ?? '' }),
  [Squad.PlayerCompare]: { title: tr('screens.squads.compare') },
  [Squad.ShareSquad]: { title: tr('screens.squads.shareSquad') },
  [Squad.FeaturesList]: { title: tr('screens.feed.featuresPlayers') },
  [Squad.PlayerFeed]: {},
} satisfies RouteTable;

/**
 * The routes that have a place in a particular stack. `keyof` an intersection yields the keys of
 * all its members, while `keyof` a union would yield only the common ones. `sharedScreens` must
 * have an entry for each remaining route, except those ending in `Domain`, so a new route that is
 * put in no stack fails to compile. `Squad.PlayersList`, `Profile.Terms` and `Profile.Privacy` are
 * in here too, so the type doesn't list them in `sharedScreens`, although the object contains
 * them.
 */
type OtherScreens = keyof (typeof signedOutStack &
  typeof signedInStack &
  typeof editorScreens &
  typeof playersListScreens &
  typeof feedTab &
  typeof searchTab &
  typeof squadTab);

/** Each stack with players, posts or users needs all of these. Otherwise a tap would leave the stack. */
export const sharedScreens: Required<Omit<RouteTable, OtherScreens | `${string}Domain`>> = {
  ...feedStack,
  ...profileStack,
  ...squadStack,
};

/**
 * The editor's own screens are spread first, so `Editor.NewPost` heads the table. For a key in
 * both parts the options from `sharedScreens` would win.
 */
export const editorStack: RouteTable = { ...editorScreens, ...sharedScreens };
export const playersListStack: RouteTable = { ...playersListScreens, ...sharedScreens };
/**
 * The profile tab spreads `profileStack` although `sharedScreens` contains the same entries. When
 * a key is spread twice, the first spread fixes its position and the last its value, so this only
 * moves the profile screens ahead of the feed's.
 */
export const tabStacks = {
  [Tab.Feed]: { ...feedTab, ...sharedScreens },
  [Tab.Search]: { ...searchTab, ...sharedScreens },
  [Tab.Squad]: { ...squadTab, ...sharedScreens },
  [Tab.Profile]: { ...profileStack, ...sharedScreens },
} satisfies Record<string, RouteTable>;
