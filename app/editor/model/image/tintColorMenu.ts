import type { ContentCreatorStore } from '../ContentCreatorStore';
import { colorRow } from '../menus/ColorStore';

export function tintColorMenu(document: ContentCreatorStore): void {
  const tint = (tintColor?: string) => document.activeOf('image')?.update({ tintColor });
  document.menu.open({ type: 'color', store: colorRow({ onColor: tint, onDisable: tint }) });
}
