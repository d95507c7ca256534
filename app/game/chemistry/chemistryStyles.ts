/** The detailed stats that make up each face stat. A key is the player's field name in lower case. */
export const detailedStats = {
  pace: ['acceleration', 'sprintspeed'],
  shooting: ['positioning', 'finishing', 'shotpower', 'longshotsaccuracy', 'volleys', 'penalties'],
  passing: ['vision', 'crossing', 'freekickaccuracy', 'shortpassing', 'longpassing', 'curve'],
  dribbling: ['agility', 'balance', 'reactions', 'ballcontrol', 'dribblingstat', 'composure'],
  defending: ['interceptions', 'headingaccuracy', 'marking', 'standingtackle', 'slidingtackle'],
  physical: ['jumping', 'stamina', 'strength', 'aggression'],
} as const;

export type FaceStat = keyof typeof detailedStats;
/**
 * Relies on the table being `as const`: without it this would be any string, and a misspelt stat
 * in a style would compile.
 */
export type DetailedStat = (typeof detailedStats)[FaceStat][number];
/**
 * The five keeper stats belong to no face stat, so `faceStatBoost`, which loops over
 * `detailedStats`, never sums them. Both weight tables still need an entry for each.
 */
export type StatKey = DetailedStat | 'gkdiving' | 'gkhandling' | 'gkkicking' | 'gkreflexes' | 'gkpositioning';
/**
 * An index into a row of `pointsByLevel`: grade 2 gives 4 points at level 2 and 8 at level 3. A
 * higher grade would need longer rows there.
 */
export type Grade = 0 | 1 | 2 | 3;
export type Grades = Readonly<Partial<Record<StatKey, Grade>>>;

/**
 * Gives a field style a grade for each detailed stat by laying its own grades over a row of zeros.
 * Keeper styles don't pass through here and hold only the stats they name; `statBoost` reads a
 * missing one as 0.
 */
function graded(grades: Grades): Grades {
  const zeros = Object.values(detailedStats).flatMap((keys) => keys.map((key) => [key, 0]));
  // The order matters: the style's grades come last and overwrite the zeros. For `hunter`,
  // `acceleration` goes from 0 to 2 while `stamina` stays 0.
  return { ...Object.fromEntries(zeros), ...grades };
}

// prettier-ignore
export const chemistryStyles = {
  basic: graded({ sprintspeed: 1, positioning: 1, shotpower: 1, volleys: 1, penalties: 1, vision: 1, longpassing: 1, shortpassing: 1, curve: 1, agility: 1, ballcontrol: 1, dribblingstat: 1, marking: 1, standingtackle: 1, slidingtackle: 1, jumping: 1, strength: 1 }),
  sniper: graded({ positioning: 1, shotpower: 2, longshotsaccuracy: 3, volleys: 2, penalties: 1, jumping: 3, strength: 1, aggression: 2 }),
  finisher: graded({ positioning: 2, finishing: 3, shotpower: 1, volleys: 2, penalties: 1, agility: 2, balance: 1, dribblingstat: 3 }),
  deadeye: graded({ positioning: 2, finishing: 2, shotpower: 3, longshotsaccuracy: 1, penalties: 1, vision: 2, shortpassing: 3, curve: 1 }),
  marksman: graded({ finishing: 2, shotpower: 1, longshotsaccuracy: 2, penalties: 1, reactions: 1, ballcontrol: 2, dribblingstat: 2, jumping: 2, strength: 2 }),
  hawk: graded({ acceleration: 1, sprintspeed: 1, positioning: 1, finishing: 1, shotpower: 2, longshotsaccuracy: 2, penalties: 1, jumping: 2, strength: 1, aggression: 2 }),
  artist: graded({ vision: 2, crossing: 2, freekickaccuracy: 1, longpassing: 3, curve: 1, agility: 3, reactions: 1, dribblingstat: 2 }),
  architect: graded({ vision: 2, freekickaccuracy: 1, longpassing: 1, shortpassing: 3, curve: 2, jumping: 2, strength: 3, aggression: 1 }),
  powerhouse: graded({ vision: 3, crossing: 1, longpassing: 2, shortpassing: 2, curve: 1, interceptions: 2, marking: 1, standingtackle: 3 }),
  maestro: graded({ shotpower: 2, longshotsaccuracy: 2, volleys: 1, vision: 1, freekickaccuracy: 2, longpassing: 2, shortpassing: 1, reactions: 2, dribblingstat: 2 }),
  engine: graded({ acceleration: 1, sprintspeed: 1, vision: 1, crossing: 2, longpassing: 1, shortpassing: 1, curve: 2, agility: 1, balance: 2, dribblingstat: 2 }),
  sentinel: graded({ interceptions: 2, headingaccuracy: 3, marking: 2, standingtackle: 1, slidingtackle: 1, jumping: 3, strength: 1, aggression: 2 }),
  guardian: graded({ balance: 2, ballcontrol: 1, dribblingstat: 3, interceptions: 1, headingaccuracy: 1, marking: 2, standingtackle: 3, slidingtackle: 2 }),
  gladiator: graded({ finishing: 3, shotpower: 2, volleys: 1, interceptions: 2, headingaccuracy: 1, marking: 1, standingtackle: 2, slidingtackle: 3 }),
  backbone: graded({ vision: 2, longpassing: 2, interceptions: 2, marking: 1, standingtackle: 2, slidingtackle: 1, jumping: 2, strength: 1, aggression: 2 }),
  anchor: graded({ acceleration: 1, sprintspeed: 1, interceptions: 1, headingaccuracy: 1, marking: 1, standingtackle: 2, slidingtackle: 2, jumping: 2, strength: 2, aggression: 1 }),
  hunter: graded({ acceleration: 2, sprintspeed: 2, positioning: 1, finishing: 2, shotpower: 1, volleys: 3, penalties: 2 }),
  catalyst: graded({ acceleration: 2, sprintspeed: 2, crossing: 3, freekickaccuracy: 2, longpassing: 2, shortpassing: 1, curve: 1 }),
  shadow: graded({ acceleration: 2, sprintspeed: 2, interceptions: 2, headingaccuracy: 1, marking: 1, standingtackle: 2, slidingtackle: 3 }),
};

/**
 * The keys must stay in lower case, because `statBoost` lowers a style's name before looking it
 * up.
 */
export type FieldStyle = keyof typeof chemistryStyles;

/**
 * Keeps the order in which the styles are written above, without the keeper styles. The cast is
 * needed because `Object.keys` is typed as plain strings.
 */
export const stylesList = Object.keys(chemistryStyles) as readonly FieldStyle[];

// prettier-ignore
export const csStatsGK = {
  basic: { gkdiving: 1, gkhandling: 1, gkkicking: 1, gkreflexes: 1, acceleration: 1, sprintspeed: 0, gkpositioning: 1 },
  wall: { gkdiving: 3, gkhandling: 1, gkkicking: 2, gkreflexes: 0, acceleration: 0, sprintspeed: 0, gkpositioning: 0 },
  glove: { gkdiving: 2, gkhandling: 3, gkkicking: 0, gkreflexes: 0, acceleration: 0, sprintspeed: 0, gkpositioning: 1 },
  shield: { gkdiving: 0, gkhandling: 0, gkkicking: 2, gkreflexes: 3, acceleration: 0, sprintspeed: 1, gkpositioning: 0 },
  cat: { gkdiving: 0, gkhandling: 0, gkkicking: 0, gkreflexes: 2, acceleration: 1, sprintspeed: 0, gkpositioning: 3 },
} satisfies Record<string, Grades>;

/** The weight of a detailed stat within its face stat. */
export const csStatsMultPL: Readonly<Record<StatKey, number>> = {
  acceleration: 0.45,
  sprintspeed: 0.55,
  positioning: 0.05,
  finishing: 0.45,
  shotpower: 0.2,
  longshotsaccuracy: 0.2,
  volleys: 0.05,
  penalties: 0.05,
  vision: 0.2,
  crossing: 0.2,
  freekickaccuracy: 0.05,
  shortpassing: 0.35,
  longpassing: 0.15,
  curve: 0.05,
  agility: 0.1,
  balance: 0.05,
  reactions: 0.05,
  ballcontrol: 0.3,
  dribblingstat: 0.5,
  composure: 0,
  interceptions: 0.2,
  headingaccuracy: 0.1,
  marking: 0.3,
  standingtackle: 0.3,
  slidingtackle: 0.1,
  jumping: 0.05,
  stamina: 0.25,
  strength: 0.5,
  aggression: 0.2,
  gkdiving: 1,
  gkhandling: 1,
  gkkicking: 1,
  gkreflexes: 1,
  gkpositioning: 1,
};

/**
 * Keepers swap the two weights of pace and share the rest. The spread has to come first, or it
 * would undo the swap. With acceleration 60 and sprint speed 40, a keeper's pace is 33 + 18 = 51,
 * a field player's 27 + 22 = 49.
 */
export const statsMultGK: Readonly<Record<StatKey, number>> = {
  ...csStatsMultPL,
  acceleration: 0.55,
  sprintspeed: 0.45,
};

export interface ChemistryStyleGroup {
  title: string;
  /**
   * Tells which of the two tables holds the styles. A name alone can't settle it, as both tables
   * have a `basic`.
   */
  isGK: boolean;
  /**
   * Plain strings rather than `FieldStyle`, since keeper styles are listed too. A misspelt name
   * therefore compiles, and `statBoost` gives 0 points for it.
   */
  styles: readonly string[];
}

/**
 * The four field groups together hold each style of `chemistryStyles` once, so a new style has to
 * be added here as well. `GK Basic` is no key of `csStatsGK`: `statBoost` lowers it to `gk basic`,
 * which has its own entry in the keeper map.
 */
export const chemistryStyleGroups: readonly ChemistryStyleGroup[] = [
  { title: 'Special', isGK: false, styles: ['basic', 'hunter', 'shadow', 'catalyst'] },
  { title: 'Attacking', isGK: false, styles: ['sniper', 'finisher', 'deadeye', 'marksman', 'hawk'] },
  { title: 'Midfield', isGK: false, styles: ['engine', 'artist', 'architect', 'powerhouse', 'maestro'] },
  { title: 'Defensive', isGK: false, styles: ['sentinel', 'guardian', 'gladiator', 'backbone', 'anchor'] },
  { title: 'GK', isGK: true, styles: ['GK Basic', 'glove', 'cat', 'shield', 'wall'] },
];
