import { useCallback } from 'react';

import type { Size } from '../core/geometry';
import { useHandBack } from '../core/navigation/useHandBack';
import { rootStore } from '../core/rootStore';

/** In ms. */
const DOUBLE_TAP = 300;

/**
 * Ends a screen that has made a picture for the editor. It outstays a double tap: the editor's own "Apply" lies at
 * the same place, and would flatten the layers for good.
 */
export function useHandBackPicture() {
  const handBack = useHandBack();
  return useCallback(
    (uri: string, size?: Size) => {
      const push = () => rootStore.navigation.pushFilteredImageUri(uri, size?.width, size?.height);
      setTimeout(() => handBack(push), DOUBLE_TAP);
    },
    [handBack],
  );
}
