// Made by `npm run generate` from documents/playerFragments.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';

export type PlayerDetails = {
  __typename: 'Player';
  playstyles: Array<string>;
  acceleration: number;
  sprintspeed: number;
  positioning: number;
  finishing: number;
  shotpower: number;
  longshotsaccuracy: number;
  volleys: number;
  penalties: number;
  vision: number;
  crossing: number;
  freekickaccuracy: number;
  shortpassing: number;
  longpassing: number;
  curve: number;
  agility: number;
  balance: number;
  reactions: number;
  ballcontrol: number;
  dribblingStat: number;
  composure: number;
  interceptions: number;
  headingaccuracy: number;
  marking: number;
  standingtackle: number;
  slidingtackle: number;
  jumping: number;
  stamina: number;
  strength: number;
  aggression: number;
  owner: { __typename: 'User'; username: string; id: string; avatarPath: string } | null;
  addedOn: { __typename: '_Neo4jDateTime'; formatted: string };
} & PlayerList;

export type PlayerList = {
  __typename: 'Player';
  postsCount: number;
  commentsCount: number;
  likesCount: number;
  meLikes: boolean;
  latestXboxPrice: number;
  latestPsPrice: number;
  latestPcPrice: number;
  untradeable: boolean;
  skillsMoves: number;
  weakFoot: number;
  rightFoot: boolean;
  height: number;
  weight: number;
  attWr: string;
  defWr: string;
  owner: { __typename: 'User'; id: string; username: string } | null;
  friendLikes: Array<{ __typename: 'User'; id: string; username: string }>;
  topUserLikes: Array<{ __typename: 'User'; id: string; username: string }>;
  comments: Array<{
    __typename: 'Post';
    id: string;
    text: string;
    author: { __typename: 'User'; id: string; username: string };
  }>;
  rewardVersion: PlayerVersionDetails | null;
} & PlayerListShort;

export type PlayerListShort = {
  __typename: 'Player';
  id: string;
  globalId: string;
  fullname: string;
  name: string;
  shortname: string;
  version: string;
  playstylePlus: string | null;
  playstylePlusList: Array<string>;
  position: string;
  season: string;
  avatar: string | null;
  thumbAvatar: string | null;
  imageWidth: number | null;
  imageHeight: number | null;
  rating: number;
  pace: number | null;
  shooting: number | null;
  passing: number | null;
  dribbling: number | null;
  defending: number | null;
  physical: number | null;
  club: string;
  nation: string;
  league: string;
  gkdiving: number | null;
  gkhandling: number | null;
  gkkicking: number | null;
  gkreflexes: number | null;
  speed: number | null;
  gkpositioning: number | null;
  playerVersion: PlayerVersionDetails;
  altPositions: Array<{ __typename: 'Position'; id: string }>;
  leagueDetails: { __typename: 'League'; name: string } | null;
  clubDetails: { __typename: 'Club'; name: string } | null;
};

export type PlayerVersionDetails = {
  __typename: 'PlayerVersion';
  id: string;
  name: string;
  image: string;
  startColor: string | null;
  centerColor: string | null;
  endColor: string | null;
  barColor: string | null;
  barActive: boolean;
  textColor: string;
  linesColor: string | null;
  topTextColor: string | null;
  tinyCardTextColor: string | null;
  tinyCardTopTextColor: string | null;
  season: string;
  generation: string;
  custom: boolean;
  access: string | null;
};

export type PlayerVersionFullDetails = {
  __typename: 'PlayerVersion';
  likesCount: number;
  meLikes: boolean;
  author: { __typename: 'User'; username: string; id: string; avatarPath: string } | null;
} & PlayerVersionDetails;

export type PlayerDetailsFragment = TypedDocumentNode<PlayerDetails>;
export type PlayerListFragment = TypedDocumentNode<PlayerList>;
export type PlayerListShortFragment = TypedDocumentNode<PlayerListShort>;
export type PlayerVersionFragment = TypedDocumentNode<PlayerVersionDetails>;
export type PlayerVersionFullFragment = TypedDocumentNode<PlayerVersionFullDetails>;
