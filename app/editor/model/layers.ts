// The saved data of a document, as plain values. Records are immutable: an edit replaces the record.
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
  /** In points for a text, in percent of the frame for other layers. */
  offsetX: number;
  offsetY: number;
  /** In percent. At 0 there is no shadow, but its settings are kept. */
  opacity: number;
  blur: number;
}

export interface DraggableItem {
  /** Unique within the document. It never changes. */
  id: string;
  /** The layer with the higher order is in front. */
  order: number;
  frame: Rect;
  trans: Transform;
  /** Which element of a custom card this is. */
  tag?: string;
  opacity?: number;
  border?: Border;
  shadow?: Shadow;
  /** Set on the first layer of its kind that the user added. It shows the guided tour, on a template too. */
  hasCopilot?: boolean;
}

export interface TextBackground {
  shape: BackgroundShape;
  fill: Background;
  border?: Border;
}

export interface TextDraggable extends DraggableItem {
  kind: 'text';
  /** As typed. The font's `textCase` is applied when the text is measured and drawn. */
  text: string;
  /** Copies of the layer share this object, so change a `clone` of it. */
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
  /** The id of an asset from the library. Photos have none, because posts report these ids as used assets. */
  imageId?: string;
  tintColor?: string;
}

export interface ShapeDraggable extends DraggableItem {
  kind: 'shape';
  /** A `ShapeType`. A stored document may hold an unknown one, which is kept but draws nothing. */
  type: string;
  fill: Background;
}

/** A player, and what the user has chosen to show on the card. */
export interface PlayerCard {
  player: PlayerList;
  /** The design that the card started with. Empty once the user has replaced the face. */
  initialVersion: string;
  /** The face is square. */
  regularImage: boolean;
  cardLabels: Record<string, string>;
  chemistryStyle: string;
  /** Shows a short card instead of a regular one. */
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
  /** Shows a short card instead of a regular one. */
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
  /** The id of a saved squad. The layer shows its latest version until the user edits the layer. */
  squadId?: string;
  /** Shows short cards instead of regular ones. */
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

/** The saved part of a document. */
export interface DocumentContent {
  paneSize: Size;
  background: Background;
  /** From back to front. No two have the same order. */
  layers: LayerRecord[];
  /** The background contains applied layers, so it is no longer the user's original photo. */
  flattened?: boolean;
}
