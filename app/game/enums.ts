/**
 * Holds shared constants: numbered options that can be read by name or by number, and text
 * prefixes for squad slots. `numberedEnum` puts both directions into one object at run time, and
 * the mapped type here describes the same two directions to the compiler. A loop over such an
 * object therefore meets each member twice, once under its name and once under its number.
 */
type NumberedEnum<Members extends Record<string, number>> = Readonly<Members> & {
  readonly [Name in keyof Members as Members[Name]]: Name;
};
/**
 * The names are text and drop out, which leaves the union of the numbers: 1, 2 and 3 for
 * `SquadViewType`.
 */
type NumberOf<Enum> = Extract<Enum[keyof Enum], number>;

/** Maps in both directions: `SortOrder.Popular` is 6 and `SortOrder[6]` is "Popular". */
function numberedEnum<const Members extends Record<string, number>>(members: Members): NumberedEnum<Members> {
  const names = Object.entries(members).map(([name, number]) => [number, name]);
  // Two members must not share a number: the later name would replace the earlier one in the
  // lookup by number.
  return { ...members, ...Object.fromEntries(names) };
}

// The numbers below are stored on devices and sent to analytics: never renumber them.

export const CardOption = numberedEnum({
  Image: 0,
  Version: 1,
  Name: 2,
  Rating: 3,
  Position: 4,
  Nation: 5,
  Club: 6,
  Pace: 7,
  Shooting: 8,
  Passing: 9,
  Dribbling: 10,
  Defence: 11,
  Physical: 12,
  PaceLabel: 13,
  ShootingLabel: 14,
  PassingLabel: 15,
  DribblingLabel: 16,
  DefenceLabel: 17,
  PhysicalLabel: 18,
  Chemistry: 19,
  ShowCardEditor: 20,
  League: 21,
  Stats: 22,
  PlaystylePlus1: 23,
  PlaystylePlus2: 24,
  PlaystylePlus3: 25,
  PlaystylePlus4: 26,
});
export type CardOption = NumberOf<typeof CardOption>;

export const SquadViewType = numberedEnum({
  New: 1,
  View: 2,
  Edit: 3,
});
export type SquadViewType = NumberOf<typeof SquadViewType>;

export const SortOrder = numberedEnum({
  New: 1,
  HighRating: 2,
  LowRating: 3,
  Expensive: 4,
  Cheap: 5,
  Popular: 6,
});
export type SortOrder = NumberOf<typeof SortOrder>;

export const ProfilesViewMode = numberedEnum({
  AllTime: 0,
  Daily: 1,
  Weekly: 2,
  Monthly: 3,
  Summer: 4,
  EventMode: 5,
});
export type ProfilesViewMode = NumberOf<typeof ProfilesViewMode>;

/**
 * Not interchangeable with `ProfilesViewMode`: 0 to 3 agree, but 4 is `Personal` here and `Summer`
 * there.
 */
export const RecordViewMode = numberedEnum({ AllTime: 0, Daily: 1, Weekly: 2, Monthly: 3, Personal: 4 });
export type RecordViewMode = NumberOf<typeof RecordViewMode>;

export const CardGeneration = { FUT: 'FUT', EAFC: 'EAFC' } as const;
export type CardGeneration = (typeof CardGeneration)[keyof typeof CardGeneration];

/**
 * `isStarter` tests for this prefix alone, so no other kind of slot name may begin with it.
 */
export const Starting11Prefix = 'pos';
export const SubstitutionsPrefix = 'sub';
/** The slot name of every card in the reserve. No number follows it. */
export const ReservedPrefix = 'res';

export const PlayerListItem_HEIGHT = 55;
