import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Backdrop } from './Backdrop';
import { DialogButton } from './DialogButton';
import type { DialogRequest } from './dialogRequests';
import { Label } from './Label';
import { useLook } from './look';
import { ModalLayer } from './ModalLayer';
import { useEntrance } from './useEntrance';

export function ActionSheet({ options: sheet, answer }: Extract<DialogRequest, { kind: 'actionSheet' }>) {
  const look = useLook();
  const insets = useSafeAreaInsets();
  const entrance = useEntrance();
  const translateY = entrance.interpolate({ inputRange: [0, 1], outputRange: [120, 0] });
  const cancelText = sheet.options[sheet.cancelButtonIndex ?? -1];
  const frame = { backgroundColor: look.surface, borderColor: look.border, marginBottom: insets.bottom + 8 };

  return (
    <ModalLayer label={sheet.title || sheet.message} onEscape={() => answer()}>
      <Backdrop entrance={entrance} onPress={() => answer()} />
      <Animated.View style={[styles.sheet, frame, { opacity: entrance, transform: [{ translateY }] }]}>
        {sheet.title || sheet.message ? (
          <View style={[styles.heading, { borderColor: look.border }]}>
            {sheet.title ? (
              <Label bold size={16} role="heading" style={styles.centred}>
                {sheet.title}
              </Label>
            ) : null}
            {sheet.message ? (
              <Label size={13} color={look.hint} style={styles.centred}>
                {sheet.message}
              </Label>
            ) : null}
          </View>
        ) : null}
        <ScrollView bounces={false} contentContainerStyle={styles.rows}>
          {sheet.options.map((text, index) =>
            index === sheet.cancelButtonIndex ? null : (
              <Pressable
                key={index}
                role="button"
                onPress={() => answer(index)}
                style={({ pressed }) => [styles.row, pressed && { backgroundColor: look.control }]}
              >
                <Label
                  size={16}
                  color={index === sheet.destructiveButtonIndex ? look.dangerText : look.text}
                  style={styles.centred}
                >
                  {text}
                </Label>
              </Pressable>
            ),
          )}
        </ScrollView>
        {cancelText === undefined ? null : (
          <View style={styles.cancel}>
            <DialogButton tone="quiet" text={cancelText} onPress={() => answer()} />
          </View>
        )}
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: '85%', marginTop: 'auto', marginHorizontal: 8, borderRadius: 20, borderWidth: 1 },
  heading: { gap: 4, padding: 16, borderBottomWidth: 1 },
  rows: { padding: 8 },
  row: { minHeight: 48, justifyContent: 'center', padding: 12, borderRadius: 12 },
  cancel: { paddingHorizontal: 8, paddingBottom: 8 },
  centred: { textAlign: 'center' },
});
