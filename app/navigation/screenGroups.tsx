// Screens that can be opened from anywhere. Each stack mounts its own copies, so the user stays in his tab.
import {
  ChatNavigatorNodes as Chat,
  FeedNavigatorNodes as Feed,
  ProfileNavigatorNodes as Profile,
  SquadNavigatorNodes as Squad,
} from '../core/navigation/routes';
import { tr } from '../i18n/tr';
import { chatTitle } from '../messaging/chat/chatHeader';
import { KoviraCoins } from '../quiz/KoviraCoins';
import { NewChatButton } from './headerButtons';
import type { RouteTable } from './ScreenStack';

/**
 * Reaches the other stacks through `feedStack`, which spreads it, and `sharedScreens`, which
 * spreads that. A chat can therefore be opened in each stack that includes the shared screens.
 */
const chatStack: RouteTable = {
  [Chat.Conversations]: {
    title: tr('screens.chat.conversationsTitle'),
    // A function, so the button is created while the header is drawn, where its hooks can find the
    // screen's navigation and route.
    headerRight: () => <NewChatButton />,
  },
  [Chat.Contacts]: { title: tr('screens.chat.empty.button') },
  // The title depends on which chat is open, so this entry computes its options from the route's
  // parameters.
  [Chat.Messages]: (params) => ({ title: chatTitle(params) }),
};

const feedStack: RouteTable = {
  // A `tag` of `goal` gives the title `#goal`. The `??` also covers missing parameters, which
  // would otherwise put the word "undefined" after the hash.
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
};

/**
 * Exported on its own as well as through `sharedScreens`, because the profile tab spreads it first
 * to put `Profile.CurrentUserProfile` at the head of its table. Keep that entry at the top: React
 * Navigation starts a stack at its first screen unless told otherwise.
 */
export const profileStack: RouteTable = {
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
};

/** A swipe back would lose a squad that is not saved. */
const noSwipeBack = { gestureEnabled: false };

/**
 * The entries with `noSwipeBack` lose only the gesture. Other ways back, such as a header button,
 * are not affected by that option.
 */
export const squadStack: RouteTable = {
  [Squad.QuizStore]: { title: tr('screens.cardQuiz.store'), headerRight: () => <KoviraCoins /> },
  [Squad.SquadSelector]: { title: tr('screens.squads.title') },
  [Squad.Squad]: noSwipeBack,
  [Squad.PlayersList]: { title: tr('screens.playersList.title') },
  // Both `player` and its name may be absent. The fallback keeps the title from being undefined,
  // for which React Navigation would show the route's name.
  [Squad.Seasons]: (params) => ({ title: params?.player?.fullname ?? '' }),
  [Squad.CardQuiz]: noSwipeBack,
  [Squad.FantasySquad]: noSwipeBack,
  [Squad.FantasyTransaction]: { title: tr('fantasySquad.confirmChanges') },
  [Squad.Reward]: { title: tr('fantasySquad.reward') },
  [Squad.PacksList]: { title: tr('fantasySquad.packs') },
  [Squad.Pack]: { title: tr('fantasySquad.pack') },
  [Squad.SeasonSelector]: { title: tr('screens.seasonSelector.title') },
  // Here `fullname` is read from the top level of the parameters, while `Squad.Seasons` reads it
  // from a nested `player`. A caller that mixes up the two shapes gets the fallback title, not an
  // error at run time.
  [Squad.PlayerDetails]: (params) => ({ title: params?.fullname ?? '' }),
  [Squad.PlayerCompare]: { title: tr('screens.squads.compare') },
  [Squad.ShareSquad]: { title: tr('screens.squads.shareSquad') },
  [Squad.FeaturesList]: { title: tr('screens.feed.featuresPlayers') },
  [Squad.PlayerFeed]: {},
};

/** Any stack with players, posts or people in it needs them all, or a press on one leads out of it. */
export const sharedScreens: RouteTable = { ...feedStack, ...profileStack, ...squadStack };
