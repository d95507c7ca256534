import type { CopilotScreen } from '../../tours/CopilotScreen';
import { useAutoStartCopilot } from '../../tours/useCopilot';

/** Only the layer that carries its kind's tour starts it. */
export function useAutoStartDraggableCopilot(tour: CopilotScreen, hasCopilot?: boolean): void {
  useAutoStartCopilot(hasCopilot ? tour : undefined);
}
