import type { LayerKindViews } from '../LayerKindViews';

export const customCardLayer: LayerKindViews<'editablePlayer'> = {
  add() {},
  menu: () => [],
};
