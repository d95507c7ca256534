// The record fields that cards read. Most may be missing, since the editor makes players too.

type Fields<Name extends string, Value> = { readonly [Field in Name]?: Value | null };

type VersionColor =
  'textColor' | 'topTextColor' | 'linesColor' | 'barColor' | 'tinyCardTextColor' | 'tinyCardTopTextColor';

export interface CardVersion extends Fields<VersionColor | 'generation', string> {
  /** The key of the art below /pictures/cards/, or a local file for a design made on this device. */
  readonly image: string;
  readonly season: string;
  readonly barActive?: boolean | null;
}

export type FieldStatName = 'pace' | 'shooting' | 'passing' | 'dribbling' | 'defending' | 'physical';
export type KeeperStatName =
  'gkdiving' | 'gkreflexes' | 'speed' | 'gkhandling' | 'gkkicking' | 'gkpositioning';

export interface CardPlayer
  extends
    Fields<'avatar' | 'thumbAvatar' | 'shortname' | 'position' | 'attWr' | 'defWr', string>,
    Fields<'nation' | 'league' | 'club', string | number>,
    Fields<'imageWidth' | 'imageHeight' | 'rating' | 'skillsMoves' | 'weakFoot', number>,
    Fields<FieldStatName | KeeperStatName, number> {
  readonly season: string;
  readonly playerVersion: CardVersion;
  readonly rewardVersion?: CardVersion | null;
  readonly rightFoot?: boolean | null;
  readonly altPositions?: readonly { id: string }[] | null;
  readonly playstylePlusList?: readonly string[] | null;
}

/** A player in a squad slot. */
export interface CardSlot extends Fields<'position' | 'chemistryStyle', string> {
  readonly player: CardPlayer;
  readonly wlReward?: boolean | null;
}
