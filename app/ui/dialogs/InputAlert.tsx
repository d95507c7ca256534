import { useRef, useState } from 'react';

import { Input } from '../controls/Input';
import type { TextInputHandle } from '../controls/TextInput';
import { Dialog } from './Dialog';

interface Props {
  visible: boolean;
  title: string;
  description?: string;
  placeholder?: string;
  maxLength?: number;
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
  keepText = false,
  onOk,
  onCancel,
}: Props) {
  const field = useRef<TextInputHandle>(null);
  const [text, setText] = useState('');
  if (!visible) return null;

  function confirm() {
    if (!keepText) setText('');
    onOk(text || '   ');
  }

  return (
    <Dialog title={title} message={description} onOk={confirm} onCancel={onCancel} field={field}>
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
