import { useRef } from 'react';
import { View } from 'react-native';

import { tr } from '../../i18n/tr';
import { DialogButton, type ButtonTone, type Focusable } from './DialogButton';
import { DialogCard } from './DialogCard';
import type { AlertButton, DialogRequest } from './dialogRequests';

const MAX_LENGTH_IN_ROW = 12;

function toneOf({ style }: AlertButton, isMain: boolean, inRow: boolean): ButtonTone {
  if (style === 'destructive') return 'danger';
  if (isMain) return 'accent';
  return style === 'cancel' && !inRow ? 'plain' : 'quiet';
}

export function AlertDialog({
  title,
  message,
  buttons,
  cancelable,
  answer,
}: Extract<DialogRequest, { kind: 'alert' }>) {
  const focused = useRef<Focusable>(null);
  const entries = buttons.map((button, index) => ({
    ...button,
    text: button.text ?? tr('ok'),
    index,
  }));
  const cancel = entries.find(({ style }) => style === 'cancel');
  const others = entries.filter((entry) => entry !== cancel);
  const harmless = others.filter(({ style }) => style !== 'destructive');
  // With several harmless choices, none is the main button.
  const main = entries.length === 1 ? entries[0] : harmless.length === 1 ? harmless[0] : undefined;
  // Enter presses the focused button, so that must not be a destructive one.
  const first = main ?? harmless[0] ?? cancel;

  const inRow = entries.length === 2 && entries.every(({ text }) => text.length <= MAX_LENGTH_IN_ROW);
  const ordered = !cancel ? others : inRow ? [cancel, ...others] : [...others, cancel];

  // Escape presses "Cancel" or the only button. With several buttons and no "Cancel" it presses none.
  const wayOut = cancel ?? (entries.length === 1 ? main : undefined);
  const escape = () => answer(cancelable ? undefined : wayOut?.index);

  return (
    <DialogCard
      title={title}
      message={message}
      onEscape={escape}
      onBackdropPress={cancelable ? () => answer() : undefined}
      onShow={() => focused.current?.focus()}
    >
      <View style={{ flexDirection: inRow ? 'row' : 'column', gap: 8 }}>
        {ordered.map((entry) => (
          <DialogButton
            key={entry.index}
            ref={entry === first ? focused : undefined}
            text={entry.text}
            tone={toneOf(entry, entry === main, inRow)}
            inRow={inRow}
            onPress={() => answer(entry.index)}
          />
        ))}
      </View>
    </DialogCard>
  );
}
