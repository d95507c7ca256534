import type { LayerKindViews } from '../LayerKindViews';

export const shapeLayer: LayerKindViews<'shape'> = {
  add() {},
  menu: () => [],
};
