import type { ReactNode } from 'react';
import { Animated, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';

import { radius } from '../../core/theme/metrics';
import { useThemedLook } from '../../core/theme/PlatformHost';
import { makeStyles } from '../../core/theme/ThemeContext';
import { Backdrop } from '../../platform/dialogs/Backdrop';
import { LookContext } from '../../platform/dialogs/look';
import { ModalLayer } from '../../platform/dialogs/ModalLayer';
import { useEntrance } from '../../platform/dialogs/useEntrance';

interface Props {
  /** The name for screen readers. */
  label: string;
  /** Called for the system's back action. */
  onClose(): void;
  /** Also closes the panel when the user taps anywhere but on a control. */
  closesOnTap?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A centred panel over the dimmed screen. For a panel with a title and buttons, use `Dialog`. */
export function ModalPanel({ label, onClose, closesOnTap, style, children }: Props) {
  const styles = useStyles();
  const entrance = useEntrance();
  return (
    <LookContext value={useThemedLook()}>
      <ModalLayer label={label} onEscape={onClose}>
        <Backdrop entrance={entrance} onPress={closesOnTap ? onClose : undefined} />
        <Animated.View style={[styles.centre, { opacity: entrance }]}>
          {closesOnTap ? (
            // A `Pressable`, since scrolling the panel must not count as a tap.
            <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={[styles.panel, style]}>
              {children}
            </Pressable>
          ) : (
            <View style={[styles.panel, style]}>{children}</View>
          )}
        </Animated.View>
      </ModalLayer>
    </LookContext>
  );
}

const useStyles = makeStyles((theme) => ({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  panel: {
    maxHeight: '94%',
    overflow: 'hidden',
    cursor: 'auto',
    borderRadius: radius.large,
    borderWidth: 1,
    borderColor: theme['border-basic-color-3'],
    backgroundColor: theme['background-basic-color-1'],
  },
}));
