import { navigate, type Navigation } from '../../core/navigation/navigate';
import { type Focusable, openPicker } from '../../core/navigation/openPicker';
import { rootStore } from '../../core/rootStore';
import type { Gradient } from '../model/backgrounds';

/** Opens one of the two screens on which the user picks a colour or a gradient. */
export function pickColor(
  screen: Navigation & Focusable,
  picker: 'colors' | 'gradientPicker',
  onPicked: (value: string | Gradient) => void,
): void {
  openPicker(screen, { open: () => navigate(screen, picker), pop: rootStore.navigation.popColor, onPicked });
}
