import { type ComponentProps, type ComponentRef, type ReactNode, use, useState } from 'react';
// oxlint-disable-next-line no-restricted-imports -- the kit's own component, with font scaling off
import { TextInput as BareTextInput } from 'react-native';

import { makeStyles, ThemeContext, useTheme } from '../../core/theme/ThemeContext';
import { appInfo } from '../../platform/device/appInfo';
import { useUiPriority } from '../../platform/dialogs/uiPriority';
import { useKeyboardHeight } from '../../platform/keyboard/aboveKeyboard';
import { FIELD_FONT_SIZE } from '../../platform/keyboard/textFields';
import { textStyle } from './textStyle';

export type TextInputProps = ComponentProps<typeof BareTextInput>;
export type TextInputHandle = ComponentRef<typeof BareTextInput>;

interface FrameProps {
  /** Renders the frame around the field. */
  frame?: (field: ReactNode, focused: boolean) => ReactNode;
}

/** Editable text without a frame. `Input` is the framed field. */
export function TextInput({ style, onFocus, onBlur, frame, ...rest }: TextInputProps & FrameProps) {
  const theme = useTheme();
  const styles = useStyles();
  const [focused, setFocused] = useState(false);
  // Android's back button hides the keyboard, but the field keeps its focus.
  const keyboardIsHidden = useKeyboardHeight() === 0 && appInfo.system === 'android';
  useUiPriority('field', focused && !keyboardIsHidden);
  const field = (
    <BareTextInput
      placeholderTextColor={theme['text-hint-color']}
      selectionColor={theme['color-primary-active']}
      keyboardAppearance={use(ThemeContext).currentTheme}
      {...rest}
      allowFontScaling={false}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
      style={[styles.text, style]}
    />
  );
  return frame ? frame(field, focused) : field;
}

const useStyles = makeStyles((theme) => ({
  text: {
    ...textStyle.paragraph,
    fontSize: FIELD_FONT_SIZE,
    color: theme['text-basic-color'],
    // The browser's own focus ring ignores a width of 0 unless its style is set too.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
