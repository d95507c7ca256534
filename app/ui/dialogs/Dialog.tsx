import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useThemedLook } from '../../core/theme/PlatformHost';
import { space } from '../../core/theme/metrics';
import { DialogButton } from '../../platform/dialogs/DialogButton';
import { DialogCard } from '../../platform/dialogs/DialogCard';
import { LookContext } from '../../platform/dialogs/look';

interface Action {
  text: string;
  disabled?: boolean;
  onPress(): void;
}

interface Props {
  title: string;
  message?: string;
  /** Quiet buttons, such as the one that cancels. */
  actions: Action[];
  /** The button in the accent. It stands last in every dialog. */
  main?: Action;
  onClose(): void;
  closesOnBackdrop?: boolean;
  onShow?(): void;
  children: ReactNode;
}

/** A dialog with something to fill in or to choose from. One that only asks is a `confirmAlert`. */
export function Dialog({
  title,
  message,
  actions,
  main,
  onClose,
  closesOnBackdrop,
  onShow,
  children,
}: Props) {
  const inRow = actions.length < 2 || 'fitting';
  return (
    <LookContext value={useThemedLook()}>
      <DialogCard
        title={title}
        message={message}
        onEscape={onClose}
        onBackdropPress={closesOnBackdrop ? onClose : undefined}
        onShow={() => onShow?.()}
      >
        {children}
        <View style={styles.buttons}>
          {actions.map((action) => (
            <DialogButton key={action.text} inRow={inRow} tone="quiet" {...action} />
          ))}
          {main && <DialogButton inRow={inRow} tone="accent" {...main} />}
        </View>
      </DialogCard>
    </LookContext>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2) } });
