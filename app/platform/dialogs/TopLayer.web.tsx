import { createPortal } from 'react-dom';

import type { TopLayerProps } from './TopLayer';

// One above the browser's modals.
const style = { position: 'fixed', top: 0, left: 0, right: 0, zIndex: 10_000 } as const;

export function TopLayer({ children }: TopLayerProps) {
  return createPortal(<div style={style}>{children}</div>, document.body);
}
