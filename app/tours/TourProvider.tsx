import { createContext, type PropsWithChildren, useState } from 'react';

import { TourTargetsContext } from '../ui/Step';
import { TourOverlay } from './overlay/TourOverlay';
import { TourStore } from './TourStore';

/** Outside a provider, no control registers, so no tour starts. */
export const TourStoreContext = createContext(new TourStore());

/** Makes guided tours available to the screens inside. */
export function TourProvider({ children }: PropsWithChildren) {
  const [store] = useState(() => new TourStore());
  return (
    <TourStoreContext value={store}>
      <TourTargetsContext value={store}>{children}</TourTargetsContext>
      <TourOverlay store={store} />
    </TourStoreContext>
  );
}
