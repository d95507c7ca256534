/*
 * Draws a titled card with the given content and a wrapping row of buttons below it. The themed
 * look is provided through context around the card. Escape leads to `onClose`, and a tap on the
 * backdrop does so only if the caller asks for it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useThemedLook } from '../../core/PlatformHost';
import { space } from '../../core/theme/metrics';
import { type ButtonTone, DialogButton } from '../../platform/dialogs/DialogButton';
import { DialogCard } from '../../platform/dialogs/DialogCard';
import { LookContext } from '../../platform/dialogs/look';

interface Props {
  title: string;
  /**
   * `text` is also the React key, so two buttons of one dialog must not share it.
   */
  buttons: { text: string; tone: ButtonTone; onPress(): void }[];
  onClose(): void;
  closesOnBackdrop?: boolean;
  onShow?(): void;
  children: ReactNode;
}

/** The frame of the filter bar's selectors. */
export function SelectorDialog({ title, buttons, onClose, closesOnBackdrop, onShow, children }: Props) {
  // With exactly two buttons `inRow` is true. One or three buttons get 'fitting' instead.
  return (
    <LookContext value={useThemedLook()}>
      <DialogCard
        title={title}
        onEscape={onClose}
        onBackdropPress={closesOnBackdrop ? onClose : undefined}
        onShow={() => onShow?.()}
      >
        {children}
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <DialogButton key={button.text} inRow={buttons.length === 2 || 'fitting'} {...button} />
          ))}
        </View>
      </DialogCard>
    </LookContext>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2) } });
