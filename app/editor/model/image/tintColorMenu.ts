import type { ContentCreatorStore } from '../ContentCreatorStore';
import { colorRow } from '../menus/ColorStore';

export function tintColorMenu(document: ContentCreatorStore): void {
  const tint = (tintColor?: string) => document.activeOf('image')?.update({ tintColor });
  const current = document.activeOf('image')?.record.tintColor;
  document.menu.open(tintColorMenu, {
    type: 'color',
    store: colorRow({ current, onColor: tint, onDisable: tint }),
  });
}
