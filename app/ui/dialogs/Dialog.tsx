/*
 * Shows a modal card with a title, an optional message, the caller's content and a row with OK and
 * Cancel. It keeps no state and has no `visible` prop: a caller such as `InputAlert` shows it by
 * rendering it and owns the text or choice being edited. Escape takes the same path as Cancel. The
 * look from the theme is passed down through `LookContext`, so it has to wrap the card.
 */
import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { useThemedLook } from '../../core/theme/PlatformHost';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { DialogButton } from '../../platform/dialogs/DialogButton';
import { DialogCard } from '../../platform/dialogs/DialogCard';
import { LookContext } from '../../platform/dialogs/look';
import { focusInDialog } from '../../platform/keyboard/textFields';
import type { TextInputHandle } from '../controls/TextInput';

interface Props {
  title: string;
  message?: string;
  onOk(): void;
  onCancel(): void;
  /** The field that gets the focus. */
  field?: RefObject<TextInputHandle | null>;
  children: ReactNode;
}

/** A dialog with a field or choices. For a plain question, use `confirmAlert`. */
export function Dialog({ title, message, onOk, onCancel, field, children }: Props) {
  // The focus is requested in `onShow`, not while rendering, and is skipped when no `field` was
  // passed.
  return (
    <LookContext value={useThemedLook()}>
      <DialogCard
        title={title}
        message={message}
        onEscape={onCancel}
        onShow={() => field && focusInDialog(field)}
      >
        {children}
        <View style={styles.buttons}>
          <DialogButton inRow tone="accent" text={tr('common.ok')} onPress={onOk} />
          <DialogButton inRow tone="quiet" text={tr('common.cancel')} onPress={onCancel} />
        </View>
      </DialogCard>
    </LookContext>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: space(2) } });
