/*
 * Holds the player selections that other documents spread, arranged as a chain in which a larger
 * one includes the one before: PlayerVersionDetails, PlayerListShort, PlayerList, PlayerDetails. A
 * field added low in the chain therefore reaches the larger ones and the queries using them, which
 * also makes their responses heavier. The constants are interpolated while the module loads, so a
 * fragment must be declared above those that use it.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/playerFragments.ts';

export const PlayerVersionFragment: Typed.PlayerVersionFragment = gql`
  fragment PlayerVersionDetails on PlayerVersion {
    id
    name
    image
    startColor
    centerColor
    endColor
    barColor
    barActive
    textColor
    linesColor
    topTextColor
    tinyCardTextColor
    tinyCardTopTextColor
    season
    generation
    custom
    access
  }
`;

/**
 * Adds author and likes to the version details; the player fragments use the lighter
 * PlayerVersionDetails instead.
 */
export const PlayerVersionFullFragment: Typed.PlayerVersionFullFragment = gql`
  fragment PlayerVersionFullDetails on PlayerVersion {
    ...PlayerVersionDetails
    author {
      id
      username
      avatarPath
    }
    likesCount
    meLikes
  }
  ${PlayerVersionFragment}
`;

/**
 * Keep `id` and `season` together: likes, edits and price queries address a player by both.
 */
export const PlayerListShortFragment: Typed.PlayerListShortFragment = gql`
  fragment PlayerListShort on Player {
    id
    globalId
    fullname
    name
    shortname
    version
    playstylePlus
    playstylePlusList
    playerVersion {
      ...PlayerVersionDetails
    }
    position
    altPositions {
      id
    }
    season
    avatar
    thumbAvatar
    imageWidth
    imageHeight
    rating
    pace
    shooting
    passing
    dribbling
    defending
    physical
    club
    nation
    league
    leagueDetails {
      name
    }
    clubDetails {
      name
    }
    gkdiving
    gkhandling
    gkkicking
    gkreflexes
    speed
    gkpositioning
  }
  ${PlayerVersionFragment}
`;

/**
 * Adds ownership, social data, prices and physical traits to the short form. The likes and
 * comments are previews of at most two entries, so totals must be read from `likesCount` and
 * `commentsCount`. `rewardVersion` relies on the PlayerVersionDetails definition that arrives
 * through PlayerListShortFragment.
 */
export const PlayerListFragment: Typed.PlayerListFragment = gql`
  fragment PlayerList on Player {
    ...PlayerListShort
    owner {
      id
      username
    }
    postsCount
    commentsCount
    likesCount
    meLikes
    friendLikes(first: 2, orderBy: [inAppRank_asc]) {
      username
      id
    }
    topUserLikes: likes(first: 2, orderBy: [inAppRank_asc]) {
      username
      id
    }
    comments(first: 2, orderBy: [created_desc]) {
      id
      text
      author {
        username
        id
      }
    }
    latestXboxPrice
    latestPsPrice
    latestPcPrice
    untradeable
    skillsMoves
    weakFoot
    rightFoot
    height
    weight
    attWr
    defWr
    rewardVersion {
      ...PlayerVersionDetails
    }
  }
  ${PlayerListShortFragment}
`;

/**
 * `owner` is already selected in PlayerList. GraphQL merges the two selections, so the result has
 * one owner with id, username and avatarPath.
 */
export const PlayerDetailsFragment: Typed.PlayerDetailsFragment = gql`
  fragment PlayerDetails on Player {
    ...PlayerList
    owner {
      username
      id
      avatarPath
    }
    playstyles
    addedOn {
      formatted
    }
    acceleration
    sprintspeed
    positioning
    finishing
    shotpower
    longshotsaccuracy
    volleys
    penalties
    vision
    crossing
    freekickaccuracy
    shortpassing
    longpassing
    curve
    agility
    balance
    reactions
    ballcontrol
    dribblingStat
    composure
    interceptions
    headingaccuracy
    marking
    standingtackle
    slidingtackle
    jumping
    stamina
    strength
    aggression
  }
  ${PlayerListFragment}
`;
