import type { ReactNode } from 'react';

import type { CardOption } from '../game/enums';
import type { ChemistryBonus } from '../game/tables';
import type { CardPlayer, CardSlot } from './cardRecords';
import type { FacePlacement } from './facePlacement';

/** The actions for taps on a card's parts. Taps on other parts reach the view that holds the card. */
export type PartActions = { readonly [Part in CardOption]?: (() => void) | undefined };

/**
 * Either the actions of some parts, or one function for all parts. For the face, the function also gets
 * whether it is shown in its square placement.
 */
export type OnCardPress = PartActions | ((option: CardOption, isSquare?: boolean) => void);

/** Elements that the editor has emptied. Seasons 10 to 18 always draw everything. */
export interface EmptyFlags {
  emptyAvatar?: boolean;
  emptyNation?: boolean;
  emptyClub?: boolean;
  emptyLeague?: boolean;
  emptyPosition?: boolean;
}

export interface FaceOptions {
  /** Draws the face as a flat silhouette. */
  blur?: boolean;
  flip?: boolean;
  /** Leaves the face without a tap target, so that the gestures around the card act alone. */
  avatarEditMode?: boolean;
  /** Called with the shape of a loaded face whose record has no size (seasons 19 to 24). */
  onSetImageSize?: (isSquare: boolean) => void;
}

/** Seasons 19 to 23 only. */
export interface CustomLabels {
  paceLabel?: string;
  shootingLabel?: string;
  passingLabel?: string;
  dribblingLabel?: string;
  defenceLabel?: string;
  physicalLabel?: string;
}

interface CommonInputs extends EmptyFlags, FaceOptions {
  /** Without it the card takes no taps, and they reach the view that holds it. */
  onPress?: OnCardPress;
  /** Seasons 24 and 25: leaves out the badges at the right edge. */
  hideAltPositions?: boolean;
  /** Seasons 24 and 25. */
  showFirstOwner?: boolean;
  /** The editor passes these with a card layer's other flags. No layout reads them. */
  iconMode?: boolean;
  customAvatar?: boolean;
}

export interface RegularCardProps extends CommonInputs, CustomLabels {
  /** A plain record: the card re-renders for a new record, not for a change inside it. */
  player: CardPlayer;
  /** Each defaults to the size of a card 300 high when it is missing or 0. */
  width?: number;
  height?: number;
  /** Seasons 24 and 25. */
  hideElements?: readonly CardOption[];
  /** Loads the regular art from a smaller file, up to season 24. This is not the short card. */
  smallCard?: boolean;
  /** From season 19 on. */
  overridePosition?: string | null;
  /** Seasons 19 to 23. */
  alignCenter?: boolean;
  /** The chemistry style whose icon is shown, from season 14 on. */
  chemistry?: string | null;
  /** Seasons 24 and 25. */
  chemistryBonus?: ChemistryBonus | null;
  /** Draws something else in the face's place. */
  renderImage?: (placement: FacePlacement) => ReactNode;
}

export interface ShortCardProps extends CommonInputs {
  player: CardSlot;
  cardWidth: number;
  cardHeight: number;
  /** From season 19 on: shows the full face instead of its thumbnail. */
  fullAvatar?: boolean;
  /** From season 19 on: shows the name. Season 24 always does. Up to 23 it replaces the chemistry icon. */
  username?: boolean;
}
