/*
 * Lays out the page for typing a text: a dark overlay on an optional picture, the text field in
 * the middle and the alignment buttons below it. The caller owns the text, gets each change
 * through a callback and passes the new value back. The font is one object shared by the field and
 * the buttons: a button changes its alignment in place, and both observe it and redraw.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { space, TOUCH_TARGET } from '../../../../core/theme/metrics';
import { makeStyles } from '../../../../core/theme/ThemeContext';
import { resolvedThemes } from '../../../../core/theme/themes';
import { tr } from '../../../../i18n/tr';
import { windowSize } from '../../../../platform/device/windowSize';
import { AvoidKeyboard } from '../../../../platform/keyboard/aboveKeyboard';
import { AssetIcon, DynamicStatusBar, Picture, Text, TextInput, Touchable } from '../../../../ui';
import type { FontItem } from '../../../model/fonts/FontItem';
import { alignmentIcons, alignments, offeredAlignment } from '../alignments';
import { useFace } from '../useFace';

/** A typed text wraps at this width, here and on the panel. */
export const inputWidth = () => 0.7 * windowSize.width;

interface InputProps {
  text: string;
  font: FontItem;
  /**
   * Must store the text and pass it back as `text`, since the field shows that value and not its
   * own.
   */
  onChangeText(text: string): void;
}

/**
 * Without a picture, the overlay darkens the theme's page colour instead, so the white letters
 * stay readable. The top margin adds one touch target to the safe area's inset.
 */
export function TextEditor({ background, ...input }: InputProps & { background?: string }) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <DynamicStatusBar currentTheme="dark" />
      {!!background && <Picture source={background} fit="cover" style={styles.picture} />}
      <AvoidKeyboard style={styles.overlay}>
        <View style={[styles.middle, { marginTop: top + TOUCH_TARGET }]}>
          <GrowingInput {...input} />
        </View>
        <View style={styles.bar}>
          <FontAlignmentBar font={input.font} />
        </View>
      </AvoidKeyboard>
    </View>
  );
}

/**
 * The invisible copy takes part in the layout and sets the height, while the real input is
 * stretched over it. Both need the same letter styles, or their lines would break at different
 * places. The zero-width space at the end gives an empty text, or an empty last line, its height.
 */
const GrowingInput = observer(function GrowingInput({ text, font, onChangeText }: InputProps) {
  const styles = useStyles();
  // Set only at the start, since a browser would put the caret before the text.
  const [selection, setSelection] = useState<{ start: number; end: number } | undefined>({
    start: text.length,
    end: text.length,
  });
  // The line height is a whole number: a font size of 24 gives 1.35 * 24 = 32.4, rounded to 32.
  const look = {
    fontFamily: useFace(font.fontFamily),
    fontStyle: font.fontStyle,
    fontSize: font.size,
    lineHeight: Math.round(1.35 * font.size),
    textAlign: offeredAlignment(font.alignment),
  };
  return (
    <View style={[styles.field, { width: inputWidth(), maxHeight: windowSize.width }]}>
      {/* In a browser the field doesn't grow with its text, so an invisible copy sets the height. */}
      <Text aria-hidden style={[styles.letters, look, styles.invisible]}>{`${text}\u200b`}</Text>
      <TextInput
        autoFocus
        multiline
        aria-label={tr('screens.contentCreator.layers.kinds.text')}
        value={text}
        selection={selection}
        selectionColor="white"
        keyboardAppearance="dark"
        style={[styles.letters, look, StyleSheet.absoluteFill]}
        onSelectionChange={() => setSelection(undefined)}
        onChangeText={(typed) => {
          // From here on the field moves its own caret. If "Goal" kept its starting selection of
          // 4, typing one more letter would leave the caret before that letter.
          setSelection(undefined);
          onChangeText(typed);
        }}
      />
    </View>
  );
});

const FontAlignmentBar = observer(function FontAlignmentBar({ font }: { font: FontItem }) {
  const styles = useStyles();
  // The overlay is dark in both themes.
  const active = resolvedThemes.dark['text-primary-active-color'];
  // The buttons have no wrapper, so they become direct children of the page's bar, which puts them
  // in a row at its right end.
  return alignments.map((alignment) => (
    <Touchable
      key={alignment}
      aria-label={tr(`screens.contentCreator.text.alignments.${alignment}`)}
      aria-selected={alignment === font.alignment}
      style={styles.button}
      onPress={() => font.setAlignment(alignment)}
    >
      {AssetIcon(alignmentIcons[alignment], {
        width: 30,
        height: 30,
        tintColor: alignment === font.alignment ? active : 'white',
      })}
    </Touchable>
  ));
});

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const useStyles = makeStyles((theme) => ({
  page: { flex: 1, backgroundColor: theme['background-basic-color-1'] },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  overlay: { flex: 1, backgroundColor: '#000000CC' },
  middle: { flex: 1, ...centred },
  field: { flexShrink: 1, overflow: 'hidden' },
  letters: { padding: 0, color: 'white', fontWeight: 'normal', textAlignVertical: 'center' },
  invisible: { opacity: 0 },
  bar: { flexDirection: 'row', justifyContent: 'flex-end', padding: space(2) },
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, ...centred },
}));
