import type { MenuItem } from '../../ui';
import type { EditorHost } from '../EditorHost';

/** A button that opens controls, and shows while they are open. */
export const toolButton = (
  host: EditorHost,
  open: (host: EditorHost) => void,
  face: Omit<MenuItem, 'onPress' | 'open'>,
): MenuItem => ({
  ...face,
  open: host.menu.tool === open,
  onPress() {
    host.menu.close();
    open(host);
  },
});
