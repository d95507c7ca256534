import type { ComponentRef, ReactElement, Ref } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

/** What a guided tour hands to its target. The target puts both on its outer view, so that the tour can point at it. */
export interface Copilot {
  ref: Ref<ComponentRef<typeof View>>;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** Names one step of a screen's tour. */
export interface CopilotContext {
  stepKey: string;
  screen: object;
}

interface StepProps {
  children: ReactElement<{ copilot?: Copilot }>;
  context?: CopilotContext;
  disabled?: boolean;
}

/** Marks a view as the target of a tour's step. The app has no tours yet, so no child gets a `copilot`. */
export function Step({ children }: StepProps) {
  return children;
}
