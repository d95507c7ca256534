import type { LayerKindViews } from '../LayerKindViews';

export const cardLayer: LayerKindViews<'lightPlayer'> = {
  add() {},
  menu: () => [],
};
