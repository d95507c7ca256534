import type { LayerKindViews } from '../LayerKindViews';

export const textLayer: LayerKindViews<'text'> = {
  add() {},
  menu: () => [],
};
