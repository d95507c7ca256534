import type { ReactNode } from 'react';
import { Animated, ScrollView, StyleSheet } from 'react-native';

import { AvoidKeyboard } from '../keyboard/aboveKeyboard';
import { Backdrop } from './Backdrop';
import { Label } from './Label';
import { useLook } from './look';
import { ModalLayer } from './ModalLayer';
import { useEntrance } from './useEntrance';

interface Props {
  title?: string;
  message?: string;
  onEscape(): void;
  onBackdropPress?(): void;
  onShow(): void;
  children: ReactNode;
}

/** A card in the middle of the screen. */
export function DialogCard({ title, message, onEscape, onBackdropPress, onShow, children }: Props) {
  const look = useLook();
  const entrance = useEntrance();
  const scale = entrance.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] });
  const colors = { backgroundColor: look.surface, borderColor: look.border };
  return (
    <ModalLayer label={title || message} onEscape={onEscape} onShow={onShow}>
      <Backdrop entrance={entrance} onPress={onBackdropPress} />
      <AvoidKeyboard style={styles.centre}>
        <Animated.View style={[styles.card, colors, { opacity: entrance, transform: [{ scale }] }]}>
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent} bounces={false}>
            {title ? (
              <Label bold size={18} role="heading" style={styles.centred}>
                {title}
              </Label>
            ) : null}
            {message ? (
              <Label color={title ? look.hint : look.text} style={styles.centred}>
                {message}
              </Label>
            ) : null}
          </ScrollView>
          {children}
        </Animated.View>
      </AvoidKeyboard>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    pointerEvents: 'box-none',
  },
  card: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '85%',
    gap: 16,
    padding: 16,
    borderRadius: 20,
    borderWidth: 1,
  },
  texts: { flexGrow: 0 },
  textsContent: { gap: 8, paddingHorizontal: 8, paddingTop: 8, paddingBottom: 4 },
  centred: { textAlign: 'center' },
});
