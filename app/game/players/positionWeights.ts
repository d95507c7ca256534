/*
 * Holds the weights that blend a player's stats into a rating at each position except GK.
 * Positions that are rated alike point to the same object, so a change to `winger` alters RW and
 * LW together. The weights of each role add up to 1, which keeps a rating on the scale of the
 * stats: 80 in each weighted stat gives 80, apart from floating-point noise. Raising one weight
 * therefore means lowering another in the same role.
 */
import type { Position } from '../pitch/positions.ts';

/**
 * The keys must match the player's fields exactly. The type accepts any string, and
 * calculatePlayerRanks counts an unknown name as 0: without a `finishing`, a striker with 80
 * elsewhere drops by 14.4 to 65.6.
 */
const striker = {
  finishing: 0.18,
  positioning: 0.13,
  headingaccuracy: 0.1,
  ballcontrol: 0.1,
  shotpower: 0.1,
  reactions: 0.08,
  dribbling: 0.07,
  sprintspeed: 0.05,
  strength: 0.05,
  shortpassing: 0.05,
  acceleration: 0.04,
  longshotsaccuracy: 0.03,
  volleys: 0.02,
};

const winger = {
  dribbling: 0.16,
  ballcontrol: 0.14,
  finishing: 0.1,
  positioning: 0.09,
  crossing: 0.09,
  shortpassing: 0.09,
  reactions: 0.07,
  acceleration: 0.07,
  sprintspeed: 0.06,
  vision: 0.06,
  longshotsaccuracy: 0.04,
  agility: 0.03,
};

const forward = {
  ballcontrol: 0.15,
  dribbling: 0.14,
  positioning: 0.13,
  finishing: 0.11,
  shortpassing: 0.09,
  reactions: 0.09,
  vision: 0.08,
  acceleration: 0.05,
  sprintspeed: 0.05,
  shotpower: 0.05,
  longshotsaccuracy: 0.04,
  headingaccuracy: 0.02,
};

const attackingMidfielder = {
  shortpassing: 0.16,
  ballcontrol: 0.15,
  vision: 0.14,
  dribbling: 0.13,
  positioning: 0.09,
  reactions: 0.07,
  finishing: 0.07,
  longshotsaccuracy: 0.05,
  longpassing: 0.04,
  acceleration: 0.04,
  sprintspeed: 0.03,
  agility: 0.03,
};

/**
 * The first four weights add up to 0.57, so passing, ball control and vision decide more than half
 * of this rating.
 */
const centralMidfielder = {
  shortpassing: 0.17,
  ballcontrol: 0.14,
  longpassing: 0.13,
  vision: 0.13,
  reactions: 0.08,
  dribbling: 0.07,
  stamina: 0.06,
  positioning: 0.06,
  interceptions: 0.05,
  standingtackle: 0.05,
  longshotsaccuracy: 0.04,
  finishing: 0.02,
};

const wideMidfielder = {
  dribbling: 0.15,
  ballcontrol: 0.13,
  shortpassing: 0.11,
  crossing: 0.1,
  positioning: 0.08,
  vision: 0.07,
  acceleration: 0.07,
  reactions: 0.07,
  finishing: 0.06,
  sprintspeed: 0.06,
  longpassing: 0.05,
  stamina: 0.05,
};

const defensiveMidfielder = {
  interceptions: 0.14,
  shortpassing: 0.14,
  standingtackle: 0.12,
  longpassing: 0.1,
  ballcontrol: 0.1,
  marking: 0.09,
  reactions: 0.07,
  stamina: 0.06,
  aggression: 0.05,
  slidingtackle: 0.05,
  vision: 0.04,
  strength: 0.04,
};

/**
 * One more point of standing tackle lifts the rating by 0.17, one of sprint speed by only 0.02.
 */
const centreBack = {
  standingtackle: 0.17,
  marking: 0.14,
  interceptions: 0.13,
  strength: 0.1,
  headingaccuracy: 0.1,
  slidingtackle: 0.1,
  aggression: 0.07,
  shortpassing: 0.05,
  reactions: 0.05,
  ballcontrol: 0.04,
  jumping: 0.03,
  sprintspeed: 0.02,
};

const fullBack = {
  slidingtackle: 0.14,
  interceptions: 0.12,
  standingtackle: 0.11,
  crossing: 0.09,
  stamina: 0.08,
  reactions: 0.08,
  marking: 0.08,
  sprintspeed: 0.07,
  shortpassing: 0.07,
  ballcontrol: 0.07,
  acceleration: 0.05,
  headingaccuracy: 0.04,
};

/**
 * Kept apart from `fullBack` because crossing weighs more here: ten more points of it add 1.2 at
 * LWB but 0.9 at LB.
 */
const wingBack = {
  crossing: 0.12,
  interceptions: 0.12,
  slidingtackle: 0.11,
  stamina: 0.1,
  shortpassing: 0.1,
  ballcontrol: 0.08,
  reactions: 0.08,
  standingtackle: 0.08,
  marking: 0.07,
  sprintspeed: 0.06,
  acceleration: 0.04,
  dribbling: 0.04,
};

/** Each stat's weight in the rating at a position. `dribbling` is the face stat, not `dribblingStat`. */
export const positionsFactor = {
  ST: striker,
  RW: winger,
  LW: winger,
  CF: forward,
  LF: forward,
  RF: forward,
  CAM: attackingMidfielder,
  CM: centralMidfielder,
  RM: wideMidfielder,
  LM: wideMidfielder,
  CDM: defensiveMidfielder,
  CB: centreBack,
  LB: fullBack,
  RB: fullBack,
  LWB: wingBack,
  RWB: wingBack,
} satisfies Record<Exclude<Position, 'GK'>, Record<string, number>>;
