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
  /** Keeps the text after OK too, since the next step may fail. A new `key` empties the field. */
  keepText?: boolean;
  /** Called with three spaces for an empty field, never with an empty string. */
  onOk: (text: string) => void;
  onCancel: () => void;
}

/** Asks for one line of text. After Cancel, the text is still there when the dialog opens again. */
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
