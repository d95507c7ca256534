import { useRef, type ComponentRef } from 'react';
// oxlint-disable-next-line no-restricted-imports -- the UI kit is in a higher layer
import { StyleSheet, TextInput, View } from 'react-native';

import { tr } from '../../i18n/tr';
import { DialogButton } from '../dialogs/DialogButton';
import { DialogCard } from '../dialogs/DialogCard';
import { useLook } from '../dialogs/look';

/** Shows a link to copy by hand, for pages that may not write to the clipboard. */
export function BrowserLinkDialog({ url, onClose }: { url: string; onClose(): void }) {
  const look = useLook();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const title = tr('browser.copyLink');
  return (
    <DialogCard
      title={title}
      message={tr('browser.copyLinkMessage')}
      onEscape={onClose}
      onShow={() => field.current?.focus()}
    >
      <TextInput
        ref={field}
        aria-label={title}
        allowFontScaling={false}
        autoCorrect={false}
        defaultValue={url}
        onSubmitEditing={onClose}
        style={[
          styles.field,
          look.font,
          { color: look.text, backgroundColor: look.control, borderColor: look.accent },
        ]}
      />
      <View style={styles.buttons}>
        <DialogButton inRow tone="quiet" text={tr('common.cancel')} onPress={onClose} />
        <DialogButton inRow tone="accent" text={tr('ok')} onPress={onClose} />
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  // Browsers on phones zoom into a field if its font is smaller than 16 points.
  field: {
    height: 48,
    paddingHorizontal: 12,
    fontSize: 16,
    borderRadius: 12,
    borderWidth: 1.5,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  buttons: { flexDirection: 'row', gap: 8 },
});
