import type { MenuItem } from '../../ui';
import type { EditorHost } from '../EditorHost';

type Face = Omit<MenuItem, 'onPress' | 'open'>;

/** A button that opens controls, and is marked while they are open. */
export const toolButton = (host: EditorHost, open: (host: EditorHost) => void, face: Face): MenuItem => ({
  ...face,
  open: host.menu.tool === open,
  onPress() {
    host.menu.close();
    open(host);
  },
});

/** A `toolButton` that only closes the open controls, if there are any. */
export const toggleButton = (host: EditorHost, open: (host: EditorHost) => void, face: Face): MenuItem => ({
  ...toolButton(host, open, face),
  onPress: () => (host.menu.secondaryMenu ? host.menu.close() : open(host)),
});
