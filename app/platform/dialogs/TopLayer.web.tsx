import type { PropsWithChildren } from 'react';
import { createPortal } from 'react-dom';

// Above the `zIndex` of react-native-web's modals, 9999.
const style = { position: 'fixed', top: 0, left: 0, right: 0, zIndex: 10_000 } as const;

export function TopLayer({ children }: PropsWithChildren) {
  return createPortal(<div style={style}>{children}</div>, document.body);
}
