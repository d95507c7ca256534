import { useRef, useState, type ComponentRef } from 'react';
// oxlint-disable-next-line no-restricted-imports -- the kit stands above the platform layer
import { StyleSheet, TextInput, View } from 'react-native';

import { DialogButton } from './DialogButton';
import { DialogCard } from './DialogCard';
import type { DialogRequest } from './dialogRequests';
import { useLook } from './look';

export function PromptDialog({ options, answer }: Extract<DialogRequest, { kind: 'prompt' }>) {
  const look = useLook();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const [text, setText] = useState(options.defaultValue ?? '');
  return (
    <DialogCard
      title={options.title}
      message={options.message}
      onEscape={() => answer()}
      onShow={() => field.current?.focus()}
    >
      <TextInput
        ref={field}
        aria-label={options.title}
        allowFontScaling={false}
        autoCorrect={false}
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => answer(text)}
        placeholder={options.placeholder}
        placeholderTextColor={look.hint}
        secureTextEntry={options.secure}
        keyboardType={options.keyboardType}
        maxLength={options.maxLength}
        style={[
          styles.field,
          look.font,
          { color: look.text, backgroundColor: look.control, borderColor: look.accent },
        ]}
      />
      <View style={styles.buttons}>
        <DialogButton inRow tone="quiet" text={options.cancelText} onPress={() => answer()} />
        <DialogButton inRow tone="accent" text={options.confirmText} onPress={() => answer(text)} />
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
