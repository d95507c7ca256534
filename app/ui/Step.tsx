import { NavigationContext } from '@react-navigation/native';
import {
  cloneElement,
  type ComponentProps,
  type ComponentRef,
  createContext,
  type ReactElement,
  type RefObject,
  use,
  useEffect,
  useState,
} from 'react';
import { View } from 'react-native';

import type { Unsubscribe } from '../platform/Listeners';
import type { CopilotContext } from '../tours/CopilotScreen';
import { Button, type ButtonProps } from './controls/Button';
import { Touchable, type TouchableProps } from './controls/Touchable';

export type { CopilotContext };

/** What a tour hands to its target. The target spreads it on the view that should light up. */
export interface Copilot {
  ref: RefObject<ComponentRef<typeof View> | null>;
  /** A view that only lays out is dropped on phones, and could not be measured. */
  collapsable: false;
}

export interface TourTarget {
  context: CopilotContext;
  anchor: Copilot['ref'];
  isOnFocusedScreen(): boolean;
}

export const TourTargetsContext = createContext<{ register(target: TourTarget): Unsubscribe } | undefined>(
  undefined,
);

interface Anchored {
  copilot?: Copilot;
}

interface StepProps {
  children: ReactElement<Anchored>;
  /** Without one the child is a plain control. */
  context?: CopilotContext;
  disabled?: boolean;
}

/** Makes a control the target of a tour's step. It adds no view, and the child keeps its state throughout. */
export function Step({ children, context, disabled = false }: StepProps) {
  const targets = use(TourTargetsContext);
  const navigation = use(NavigationContext);
  const [copilot] = useState<Copilot>(() => ({ ref: { current: null }, collapsable: false }));

  useEffect(() => {
    if (!context || disabled) return;
    const isOnFocusedScreen = () => navigation?.isFocused() ?? true;
    return targets?.register({ context, anchor: copilot.ref, isOnFocusedScreen });
  }, [targets, navigation, context, disabled, copilot]);

  return context ? cloneElement(children, { copilot }) : children;
}

export function ViewStep({ copilot, ...rest }: ComponentProps<typeof View> & Anchored) {
  return <View {...rest} {...copilot} />;
}

export function TouchableOpacityStep({ copilot, ...rest }: TouchableProps & Anchored) {
  return <Touchable {...rest} {...copilot} />;
}

export function ButtonStep({ copilot, ...rest }: ButtonProps & Anchored) {
  return <Button {...rest} {...copilot} />;
}
