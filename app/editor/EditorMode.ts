import type { MenuItem } from '../ui';
import type { EditorHost } from './EditorHost';
import type { Layer } from './model/DraggableItemStore';

/** What differs between the screens that show a document. Keep the object stable between renders. */
export interface EditorMode {
  /** The buttons while no layer is selected. Runs again when an observable that it has read changes. */
  buttons(host: EditorHost): MenuItem[];
  hideLogo?: boolean;
  /** Replaces selecting a layer, on the panel and in the list of layers. */
  onLayerPress?(layer: Layer, host: EditorHost): void;
  /** Without it, the user can move every layer. */
  canMove?(layer: Layer): boolean;
}
