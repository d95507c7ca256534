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

/** The props that a tour gives to its target. The target spreads them on the view to highlight. */
export interface Copilot {
  ref: RefObject<ComponentRef<typeof View> | null>;
  /** React Native removes views that only lay out their children, and a removed view can't be measured. */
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
  /** Without a context, the child is no target. */
  context?: CopilotContext;
  disabled?: boolean;
}

/** Makes a control the target of a tour's step. It adds no view, and the child keeps its state. */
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
