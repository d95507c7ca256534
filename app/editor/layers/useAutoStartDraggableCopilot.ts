import type { CopilotScreen } from '../../tours/CopilotScreen';
import { useAutoStartCopilot } from '../../tours/useCopilot';

/** Starts the guided tour for a kind of layer. Only the first layer of its kind has `hasCopilot`. */
export function useAutoStartDraggableCopilot(tour: CopilotScreen, hasCopilot?: boolean): void {
  useAutoStartCopilot(hasCopilot ? tour : undefined);
}
