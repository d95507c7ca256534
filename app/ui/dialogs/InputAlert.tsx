import { useRef, useState } from 'react';

import { tr } from '../../i18n/tr';
import { Input } from '../controls/Input';
import type { TextInputHandle } from '../controls/TextInput';
import { Dialog } from './Dialog';

interface Props {
  visible: boolean;
  title: string;
  description?: string;
  placeholder?: string;
  maxLength?: number;
  /** Takes no text of blanks alone, and gives it without those around it. */
  required?: boolean;
  /** Keeps the text after an OK too, because what follows may fail. Another `key` empties the field. */
  keepText?: boolean;
  /** Gets three blanks for an empty field, never the empty text. */
  onOk: (text: string) => void;
  onCancel: () => void;
}

/** Asks for one line of text. What was typed is still there after a Cancel. */
export function InputAlert({
  visible,
  title,
  description,
  placeholder,
  maxLength = 30,
  required = false,
  keepText = false,
  onOk,
  onCancel,
}: Props) {
  const field = useRef<TextInputHandle>(null);
  const [text, setText] = useState('');
  if (!visible) return null;

  const answer = required ? text.trim() : text || '   ';

  function confirm() {
    if (!answer) return;
    if (!keepText) setText('');
    onOk(answer);
  }

  return (
    <Dialog
      title={title}
      message={description}
      actions={[{ text: tr('common.cancel'), onPress: onCancel }]}
      main={{ text: tr('common.ok'), disabled: !answer, onPress: confirm }}
      onClose={onCancel}
      onShow={() => field.current?.focus()}
    >
      <Input
        ref={field}
        accessibilityLabel={title}
        autoCorrect={false}
        maxLength={maxLength}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
        onSubmitEditing={confirm}
      />
    </Dialog>
  );
}
