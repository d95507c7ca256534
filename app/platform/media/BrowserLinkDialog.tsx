import { useRef, type ComponentRef } from 'react';
// oxlint-disable-next-line no-restricted-imports -- the kit stands above the platform layer
import { StyleSheet, TextInput, View } from 'react-native';

import { tr } from '../../i18n/tr';
import { DialogButton } from '../dialogs/DialogButton';
import { DialogCard } from '../dialogs/DialogCard';
import { useLook } from '../dialogs/look';

/** Where a page may not write to the clipboard, the user copies the link himself. */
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
  // Below 16 points a phone's browser zooms into the field.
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
