import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { keyboard } from '../../platform/keyboard/keyboard';
import { Button } from '../controls/Button';
import { glyph } from '../icons/Icon';
import type { Copilot } from '../Step';

/** The bar under a list, with the buttons that filter and sort it. */
export function ListBar({ copilot, children }: { copilot?: Copilot; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View {...copilot} style={styles.bar}>
      {children}
    </View>
  );
}

interface ChoiceProps {
  label: string | undefined;
  /** Marks a button whose filter is in use. */
  active?: boolean;
  /** The label is the current sort order, with an arrow beside it. */
  isSortButton?: boolean;
  disabled?: boolean;
  onPress(): void;
}

const arrow = glyph('chevron-down-outline');

export function ListBarChoice({ label, active, isSortButton, disabled, onPress }: ChoiceProps) {
  return (
    <Button
      appearance="ghost"
      size="small"
      status={active ? 'primary' : 'basic'}
      icon={isSortButton ? arrow : undefined}
      iconStyle={arrowSize}
      disabled={disabled}
      // On a small phone, several words may take two lines. A single word would be broken.
      style={[styles.choice, label?.includes(' ') && styles.wrapping]}
      textStyle={styles.label}
      onPress={() => {
        keyboard.dismiss();
        onPress();
      }}
    >
      {label}
    </Button>
  );
}

const arrowSize = { width: 16, height: 16 };

const styles = StyleSheet.create({
  choice: {
    flexDirection: 'row-reverse',
    gap: 2,
    height: TOUCH_TARGET,
    paddingHorizontal: space(1),
    outlineOffset: -2,
  },
  wrapping: { flexShrink: 1 },
  label: { fontSize: 12, lineHeight: 16 },
});

const useStyles = makeStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    height: TOUCH_TARGET,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme['border-basic-color-3'],
    backgroundColor: theme['color-basic-control-transparent-600'],
  },
}));
