import { useRef, useState } from 'react';

import { checkProfanity, endsInProfanity } from '../../core/text/profanity';
import { tr } from '../../i18n/tr';
import { useUiPriority } from '../../platform/dialogs/uiPriority';
import type { IconRenderer } from '../icons/Icon';
import { Input, type InputProps } from './Input';

export interface ValidationInputProps extends Omit<InputProps, 'onChangeText' | 'status' | 'onIconPress'> {
  validator: (text: string) => boolean;
  /** Called with each valid text, and once with undefined when the text becomes invalid. */
  onChangeText?: (text?: string) => void;
  /** Called after each change. */
  onShowInfo?: (invalid: boolean, text: string) => void;
  /** Replaces `icon` while a secure field's text is visible. */
  insecureIcon?: IconRenderer;
  /** Shown under the field while the validator rejects its text. */
  errorText?: string;
  /** For text that other users never read. Always on for password and email fields. */
  allowProfanity?: boolean;
}

/** `value` and `secureTextEntry` are read once. To show another text, give the field a new key. */
export function ValidationInput({
  validator,
  onChangeText,
  onShowInfo,
  icon,
  insecureIcon = icon,
  value,
  secureTextEntry = false,
  errorText,
  caption,
  allowProfanity = false,
  onBlur,
  ...rest
}: ValidationInputProps) {
  const [initial] = useState(value ?? '');
  const [text, setText] = useState(initial);
  const [secure] = useState(secureTextEntry);
  const [revealed, setRevealed] = useState(false);
  /** The text for which the user has already seen the alert. */
  const explained = useRef<string>(undefined);
  // The typed text isn't stored, so a restart of the app would lose it.
  useUiPriority('work', text !== initial);
  // Nobody else reads a password or an email address, and without it the user couldn't sign in.
  const isPrivate =
    allowProfanity || secure || rest.keyboardType === 'email-address' || rest.autoComplete === 'email';

  // "assist" begins with a listed word. So a text that ends in one can be typed, but counts as invalid.
  const mayBecomeClean = (typed: string) => !isPrivate && endsInProfanity(typed);
  const isValid = (typed: string) => !mayBecomeClean(typed) && validator(typed);

  function change(next: string) {
    if (!isPrivate && !mayBecomeClean(next) && !checkProfanity(next)) {
      explained.current = text;
      return;
    }
    setText(next);
    const valid = isValid(next);
    if (valid) onChangeText?.(next);
    else if (isValid(text)) onChangeText?.();
    onShowInfo?.(!(valid && onChangeText), next);
  }

  /** Shows the alert when the user leaves the field: its red frame alone doesn't say what is wrong. */
  function explain() {
    if (!mayBecomeClean(text) || text === explained.current) return;
    explained.current = text;
    checkProfanity(text);
  }

  return (
    <Input
      autoCapitalize="none"
      {...rest}
      value={text}
      onChangeText={change}
      onBlur={(event) => {
        explain();
        onBlur?.(event);
      }}
      caption={text === '' || validator(text) ? caption : (errorText ?? caption)}
      status={text === '' ? undefined : isValid(text) ? 'success' : 'danger'}
      secureTextEntry={secure && !revealed}
      icon={revealed ? insecureIcon : icon}
      iconLabel={tr(revealed ? 'screens.signIn.hidePassword' : 'screens.signIn.showPassword')}
      onIconPress={secure ? () => setRevealed(!revealed) : undefined}
    />
  );
}
