import type { LayerKindViews } from '../LayerKindViews';

export const imageLayer: LayerKindViews<'image'> = {
  add() {},
  menu: () => [],
};
