import type { MenuItem } from '../../ui';
import type { EditorHost } from '../EditorHost';

type Face = Omit<MenuItem, 'onPress' | 'open'>;

/** A button that opens controls, and shows while they are open. */
export const toolButton = (host: EditorHost, open: (host: EditorHost) => void, face: Face): MenuItem => ({
  ...face,
  open: host.menu.tool === open,
  onPress() {
    host.menu.close();
    open(host);
  },
});

/** The same, but a press while any controls are open only closes them. */
export const toggleButton = (host: EditorHost, open: (host: EditorHost) => void, face: Face): MenuItem => ({
  ...toolButton(host, open, face),
  onPress: () => (host.menu.secondaryMenu ? host.menu.close() : open(host)),
});
