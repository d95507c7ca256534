import { useRef, useState } from 'react';

import { checkProfanity, endsInProfanity } from '../../core/text/profanity';
import { tr } from '../../i18n/tr';
import type { IconRenderer } from '../icons/Icon';
import { Input, type InputProps } from './Input';

export interface ValidationInputProps extends Omit<InputProps, 'onChangeText' | 'status' | 'onIconPress'> {
  validator: (text: string) => boolean;
  /** Gets every valid text, and no text once when a valid one turns invalid. */
  onChangeText?: (text?: string) => void;
  onShowInfo?: (show: boolean) => void;
  /** Takes the place of `icon` while a secure field's text is visible. */
  insecureIcon?: IconRenderer;
  /** Stands under the field while the validator refuses its text. */
  refusal?: string;
  /** For text that others never read. Password and e-mail fields have it by themselves. */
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
  refusal,
  caption,
  allowProfanity = false,
  onBlur,
  ...rest
}: ValidationInputProps) {
  const [text, setText] = useState(value ?? '');
  const [secure] = useState(secureTextEntry);
  const [revealed, setRevealed] = useState(false);
  /** The user has been told about this text, and may leave it. */
  const explained = useRef<string>(undefined);
  // Nobody else reads a password or an address, and its owner could not sign in if it were refused.
  const isPrivate =
    allowProfanity || secure || rest.keyboardType === 'email-address' || rest.autoComplete === 'email';

  // "assist" can't be typed without passing through a listed word, so such a text is held, but as invalid.
  const isHeld = (typed: string) => !isPrivate && endsInProfanity(typed);
  const isValid = (typed: string) => !isHeld(typed) && validator(typed);

  function change(next: string) {
    if (!isPrivate && !isHeld(next) && !checkProfanity(next)) {
      explained.current = text;
      return;
    }
    setText(next);
    const valid = isValid(next);
    if (valid) onChangeText?.(next);
    else if (isValid(text)) onChangeText?.();
    onShowInfo?.(!(valid && onChangeText));
  }

  /** Its red frame alone would not say what is wrong. */
  function explain() {
    if (!isHeld(text) || text === explained.current) return;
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
      caption={text === '' || validator(text) ? caption : (refusal ?? caption)}
      status={text === '' ? undefined : isValid(text) ? 'success' : 'danger'}
      secureTextEntry={secure && !revealed}
      icon={revealed ? insecureIcon : icon}
      iconLabel={tr(revealed ? 'screens.signIn.hidePassword' : 'screens.signIn.showPassword')}
      onIconPress={secure ? () => setRevealed(!revealed) : undefined}
    />
  );
}
