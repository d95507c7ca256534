import type { MenuItem } from '../../ui';
import type { ContentCreatorStore } from '../model/ContentCreatorStore';

/** A button that opens controls, and shows while they are open. */
export const toolButton = (
  document: ContentCreatorStore,
  open: (document: ContentCreatorStore) => void,
  face: Omit<MenuItem, 'onPress' | 'open'>,
): MenuItem => ({ ...face, open: document.menu.tool === open, onPress: () => open(document) });
