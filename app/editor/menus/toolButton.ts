import type { MenuItem } from '../../ui';
import type { EditorHost } from '../EditorHost';

type Look = Omit<MenuItem, 'onPress' | 'open'>;

/** A button that opens controls, and is marked while they are open. */
export const toolButton = (host: EditorHost, open: (host: EditorHost) => void, look: Look): MenuItem => ({
  ...look,
  open: host.menu.tool === open,
  onPress() {
    host.menu.close();
    open(host);
  },
});

/** A `toolButton` that only closes the open controls, if there are any. */
export const toggleButton = (host: EditorHost, open: (host: EditorHost) => void, look: Look): MenuItem => ({
  ...toolButton(host, open, look),
  onPress: () => (host.menu.secondaryMenu ? host.menu.close() : open(host)),
});
