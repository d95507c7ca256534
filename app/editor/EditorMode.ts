import type { MenuItem } from '../ui';
import type { EditorHost } from './EditorHost';
import type { Layer } from './model/DraggableItemStore';

/** How the screens that show a document differ. Keep one the same between drawings. */
export interface EditorMode {
  /** The buttons while no layer is selected. Asked again when what it has read changes. */
  buttons(host: EditorHost): MenuItem[];
  hideLogo?: boolean;
  /** Takes the place of selecting, on the panel and in the list of layers. */
  onLayerPress?(layer: Layer, host: EditorHost): void;
  /** When absent, all can. */
  canMove?(layer: Layer): boolean;
}
