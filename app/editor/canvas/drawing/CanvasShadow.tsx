import { Group, Paint, Shadow as DropShadow } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';

import type { Size } from '../../../core/geometry';
import { withAlpha } from '../../model/colors';
import type { Shadow } from '../../model/layers';

interface CanvasShadowProps {
  shadow: Shadow | undefined;
  /** The shadow's offsets are in percent of this size. */
  size: Size;
  children: ReactNode;
}

/** Draws one shadow for all its children together. */
export function CanvasShadow({ shadow, size, children }: CanvasShadowProps) {
  const layer = !!shadow?.opacity && (
    <Paint>
      <DropShadow
        dx={(shadow.offsetX / 100) * size.width}
        dy={(shadow.offsetY / 100) * size.height}
        blur={shadow.blur}
        color={withAlpha(shadow.color, shadow.opacity / 100)}
      />
    </Paint>
  );
  return <Group layer={layer}>{children}</Group>;
}
