// The route names, by part of the app. Every call that opens a screen takes its name from here.
// This file imports nothing, so every file may import it.

export const RootNavigatorNodes = {
  Editor: 'contentEditor',
  Domain: 'domain',
  Feedback: 'feedback',
} as const;

export const AuthNavigatorNodes = {
  Onboarding: 'onboarding',
  SignIn: 'signIn',
  SignUp: 'signUp',
  ForgotPassword: 'forgotPassword',
  SetUsername: 'setUsername',
} as const;

export const FeedNavigatorNodes = {
  Feed: 'feed',
  CreatePost: 'createPost',
  TagFeed: 'tagFeed',
  Comments: 'comments',
  PlayerComments: 'playerComments',
  SquadComments: 'squadComments',
  UserPosts: 'userPosts',
  UserLikesAndCommentsPosts: 'userLikesAndCommentsPosts',
  BestPlayerPosts: 'bestPlayerPosts',
  RecentPlayerPosts: 'recentPlayerPosts',
  ShareSquadPost: 'shareSquadPost',
  SharePlayerPost: 'sharePlayerPost',
  SelectorList: 'selectorList',
  BestPackPlayer: 'bestPackPlayer',
  Activity: 'activity',
} as const;

export const SquadNavigatorNodes = {
  SquadsRoot: 'squadsRoot',
  FantasyPromo: 'fantasyPromo',
  SelectMarketPlatform: 'selectMarketPlatform',
  SquadSelector: 'squadSelector',
  SeasonSelector: 'seasonSelector',
  Squad: 'squad',
  FantasySquad: 'fantasySquad',
  FantasyTransaction: 'fantasyTransaction',
  Reward: 'reward',
  PacksList: 'packsList',
  Pack: 'pack',
  PlayersList: 'playersList',
  PlayerDetails: 'playerDetails',
  PlayerCompare: 'playerCompare',
  CardQuiz: 'cardQuiz',
  QuizStore: 'quizStore',
  ShareSquad: 'shareSquad',
  FeaturesList: 'featuresList',
  PlayerFeed: 'playerFeed',
  Seasons: 'seasons',
} as const;

export const ProfileNavigatorNodes = {
  CurrentUserProfile: 'currentUserProfile',
  UserByNameProfile: 'userByNameProfile',
  UserByIdProfile: 'userByIdProfile',
  EditProfile: 'editProfile',
  EditUsername: 'editUsername',
  EditEmail: 'editEmail',
  FollowersList: 'followersList',
  FollowingList: 'followingList',
  LikedList: 'likedList',
  PlayerLikedList: 'playerLikedList',
  SquadLikedList: 'squadLikedList',
  AchievementSelector: 'achievementSelector',
  DarkMode: 'darkMode',
  Terms: 'terms',
  Privacy: 'privacy',
  Tutorials: 'tutorial',
  Report: 'report',
  BlockedUsers: 'blockedUsers',
  UserReward: 'userReward',
} as const;

export const SearchNavigatorNodes = {
  SearchRoot: 'searchRoot',
} as const;

export const ChatNavigatorNodes = {
  Conversations: 'conversations',
  Messages: 'messages',
  Contacts: 'contacts',
} as const;

export const DomainNavigatorNodes = {
  Feed: 'feedDomain',
  Search: 'searchDomain',
  Editor: 'editorDomain',
  Squad: 'squadDomain',
  Profile: 'profileDomain',
} as const;

export const EditorNavigatorNodes = {
  Editor: 'editor',
  NewPost: 'newPost',
  GradientPicker: 'gradientPicker',
  PlayerEditor: 'playerEditor',
  ImageGrid: 'imageGrid',
  SelectorList: 'selectorList',
  AssetsGroup: 'assetsGroup',
  Colors: 'colors',
  ImageFilter: 'imageFilter',
  TextEditor: 'textEditor',
  PlayerImageEditor: 'playerImageEditor',
  RarityEditor: 'rarityEditor',
  CardEditor: 'cardEditor',
  RarityStore: 'rarityStore',
  TemplateStore: 'templateStore',
  UserCardsRarityStore: 'userCardsRarityStore',
  SharingList: 'sharingList',
  TemplateSharingList: 'templateSharingList',
  ImageEnhancement: 'imageEnhancement',
} as const;

/** The list inside the modal players list. Only its own stack has this route. */
export const PLAYERS_LIST_INTERNAL = 'playersListInternal';
