// What a document consists of, as plain values. A record is never changed in place: an edit replaces it.
import type { PlayerList } from '../../api/generated/playerFragments';
import type { Size } from '../../core/geometry';
import type { SquadCard } from '../../squad/model/squadCard';
import type { Background } from './backgrounds';
import type { FontItem } from './fonts/FontItem';
import type { Rect, Transform } from './geometry';
import type { ImageSource } from './imageSources';
import type { BackgroundShape } from './text/textBackgrounds';

export const MAX_BORDER_WIDTH = 20;

export interface Border {
  color: string;
  width: number;
}

export interface Shadow {
  color: string;
  /** Points under a text, percent of the frame under anything else. */
  offsetX: number;
  offsetY: number;
  /** In percent. At 0 there is no shadow, but its settings are kept. */
  opacity: number;
  blur: number;
}

export interface DraggableItem {
  /** Unique within one document, and kept for life. */
  id: string;
  /** A higher one lies in front. */
  order: number;
  frame: Rect;
  trans: Transform;
  /** Which element of a custom card this is. */
  tag?: string;
  opacity?: number;
  border?: Border;
  shadow?: Shadow;
  /** The first layer of its kind that the user added. It carries the kind's tour, on a template too. */
  hasCopilot?: boolean;
}

export interface TextBackground {
  shape: BackgroundShape;
  fill: Background;
  border?: Border;
}

export interface TextDraggable extends DraggableItem {
  kind: 'text';
  /** As typed: the font's case is applied when it is measured and drawn. */
  text: string;
  /** Copies of the layer share it, so a change goes to a `clone`. */
  font: FontItem;
  fill: Background;
  highlight?: Background;
  background?: TextBackground;
  maxLines?: number;
}

export interface ImageDraggable extends DraggableItem {
  kind: 'image';
  source: ImageSource;
  /** "player" for a face from the players list, else "asset". */
  type: string;
  /** The library's asset that it shows. Photos have none: posts report these ids as used. */
  imageId?: string;
  tintColor?: string;
}

export interface ShapeDraggable extends DraggableItem {
  kind: 'shape';
  /** An unknown one is kept, and draws nothing. */
  type: string;
  fill: Background;
}

/** A player, and what the user has chosen to show of him. */
export interface PlayerCard {
  player: PlayerList;
  /** The design that the card came with; empty once the face was replaced. */
  initialVersion: string;
  /** The face is square. */
  regularImage: boolean;
  cardLabels: Record<string, string>;
  chemistryStyle: string;
  /** The short form. */
  squadCard: boolean;
  flip: boolean;
  customAvatar?: boolean;
  emptyImage?: boolean;
  emptyNation?: boolean;
  emptyClub?: boolean;
  emptyLeague?: boolean;
  emptyPosition?: boolean;
  blur?: boolean;
}

/** A ready-made card, drawn by the card designs. */
export interface PlayerDraggable extends DraggableItem {
  kind: 'lightPlayer';
  card: PlayerCard;
  infoDisabled: boolean;
}

/** A custom card: a document of its own, which the panel shows as one picture. */
export interface EditablePlayerDraggable extends DraggableItem {
  kind: 'editablePlayer';
  source: ImageSource;
  playerEditor: DocumentContent;
  player: PlayerList;
  tinyCard?: boolean;
  infoDisabled: boolean;
}

export interface LayerSquad {
  formation: string;
  cards: readonly SquadCard[];
  newChemistry?: boolean | null;
  managerNation?: string | null;
  managerLeague?: string | null;
}

export interface SquadDraggable extends DraggableItem {
  kind: 'squad';
  squad: LayerSquad;
  /** The saved squad that the layer follows until its first edit. */
  squadId?: string;
  smallCard: boolean;
  sizeMultiplier: number;
  showManager: boolean;
  hideChemistry: boolean;
  hidePositions: boolean;
  transparentBackground: boolean;
}

export type LayerRecord =
  | TextDraggable
  | ImageDraggable
  | ShapeDraggable
  | PlayerDraggable
  | EditablePlayerDraggable
  | SquadDraggable;

export type LayerKind = LayerRecord['kind'];

export type RecordOf<Kind extends LayerKind> = Extract<LayerRecord, { kind: Kind }>;

/** All of a document that is saved. */
export interface DocumentContent {
  paneSize: Size;
  background: Background;
  /** The lowest first, each with an order of its own. */
  layers: LayerRecord[];
  /** The background holds applied layers, so it is no longer the user's own photo. */
  flattened?: boolean;
}
