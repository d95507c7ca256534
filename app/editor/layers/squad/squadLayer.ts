import type { LayerKindViews } from '../LayerKindViews';

export const squadLayer: LayerKindViews<'squad'> = {
  add() {},
  menu: () => [],
};
