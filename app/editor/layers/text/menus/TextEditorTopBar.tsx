/*
 * Shows the buttons for a font's settings: alignment, italic, letter case and weight. A press
 * never edits the given font. It clones the font, changes the copy and hands that to the caller.
 * The bar has no state of its own, so a change shows once the caller passes the new font back in.
 */
import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { space, TOUCH_TARGET } from '../../../../core/theme/metrics';
import { useTheme } from '../../../../core/theme/ThemeContext';
import { tr } from '../../../../i18n/tr';
import { AssetIcon, Text, Touchable } from '../../../../ui';
import type { FontItem, TextCase } from '../../../model/fonts/FontItem';
import { alignmentIcons, alignments, offeredAlignment } from '../alignments';
import { useFace } from '../useFace';

/**
 * Each press moves one step on in this order, and after `lower` it returns to `null`, which sets
 * no case.
 */
const cases: TextCase[] = [null, 'upper', 'capitalize', 'lower'];
/**
 * There is no label for `null`. The key then shows "CC" without the highlight, which is also the
 * case that the next press sets.
 */
const caseLabels = { upper: 'CC', capitalize: 'Cc', lower: 'cc' };

/**
 * Wraps at the end: of three values, the last has index 2, and (2 + 1) % 3 gives 0. A value that
 * isn't in the list has index -1, so the first one follows. The list must not be empty.
 */
const nextOf = <Value,>(values: Value[], value: Value) =>
  values[(values.indexOf(value) + 1) % values.length] as Value;

interface TextEditorTopBarProps {
  font: FontItem;
  /** Called with a changed copy. */
  onChangeFont(font: FontItem): void;
}

/** The settings of a font, from the right edge leftwards. */
export const TextEditorTopBar = observer(function TextEditorTopBar({
  font,
  onChangeFont,
}: TextEditorTopBarProps) {
  const theme = useTheme();
  // An alignment that no button offers becomes "left" here, so the next press goes on to "center"
  // and the icon exists.
  const alignment = offeredAlignment(font.alignment);
  const italicColor = theme[font.useItalic ? 'text-primary-active-color' : 'text-hint-color'];

  // Returns a press handler. The copy is made when the button is pressed, so rendering the bar
  // clones nothing.
  const change = (edit: (copy: FontItem) => void) => () => {
    const copy = font.clone();
    edit(copy);
    onChangeFont(copy);
  };

  // The italic button appears only if the font has an italic, and the weights only if there are at
  // least two to choose from.
  return (
    <View style={styles.bar}>
      <Setting
        label={tr(`screens.contentCreator.text.alignments.${alignment}`)}
        onPress={change((copy) => copy.setAlignment(nextOf(alignments, alignment)))}
      >
        {AssetIcon(alignmentIcons[alignment], { tintColor: theme['text-primary-active-color'] })}
      </Setting>
      {font.hasItalic && (
        <Setting
          label={tr('screens.contentCreator.text.italic')}
          on={font.useItalic}
          onPress={change((copy) => copy.toggleItalic())}
        >
          <View style={[styles.ring, { borderColor: italicColor }]}>
            <Text style={[styles.italic, { color: italicColor }]}>i</Text>
          </View>
        </Setting>
      )}
      <Setting
        label={tr('screens.contentCreator.text.letterCase')}
        on={!!font.textCase}
        onPress={change((copy) => copy.setTextCase(nextOf(cases, font.textCase)))}
      >
        <Key on={!!font.textCase} radius={8}>
          {caseLabels[font.textCase ?? 'upper']}
        </Key>
      </Setting>
      {font.items.length > 1 &&
        font.items.map((weight, item) => (
          <Setting
            key={weight}
            label={weight}
            on={item === font.item}
            onPress={change((copy) => copy.setItem(item))}
          >
            <FaceKey font={font} index={item} />
          </Setting>
        ))}
    </View>
  );
});

function Setting({
  label,
  on,
  ...rest
}: PropsWithChildren<{ label: string; on?: boolean; onPress(): void }>) {
  // `rest` carries the press handler and the children. The alignment button leaves `on` undefined,
  // since it has no off state to announce.
  return <Touchable aria-label={label} aria-selected={on} style={styles.setting} {...rest} />;
}

interface KeyProps {
  on: boolean;
  radius: number;
  /**
   * Left out for the letter case, whose label keeps the app's usual text style.
   */
  face?: { fontFamily: string | undefined; fontStyle: FontItem['fontStyle']; fontWeight: 'normal' };
  children: string;
}

/** A round label. It is white in both themes, so its letters don't take the theme's colour. */
function Key({ on, radius, face, children }: KeyProps) {
  const theme = useTheme();
  const color = on ? theme['color-primary-default'] : 'black';
  return (
    <View
      style={[
        styles.key,
        { borderRadius: radius },
        on && { borderWidth: 2, borderColor: theme['text-primary-active-color'] },
      ]}
    >
      <Text category="s1" style={[face, { color }]}>
        {children}
      </Text>
    </View>
  );
}

/**
 * This is a component of its own because `useFace` is a hook. Called in the loop over the weights,
 * it would run a different number of times for different fonts, which React doesn't allow.
 */
function FaceKey({ font, index }: { font: FontItem; index: number }) {
  const fontFamily = useFace(font.fontFamilyForIndex(index));
  return (
    <Key
      on={index === font.item}
      radius={KEY / 2}
      face={{ fontFamily, fontStyle: font.fontStyle, fontWeight: 'normal' }}
    >
      Aa
    </Key>
  );
}

/**
 * The components above read this only when they render, but the styles below read it while the
 * module loads, so it must stay above them.
 */
const KEY = 35;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row-reverse', alignItems: 'center', paddingHorizontal: space(1) },
  // Nine of them just fit on a narrow phone.
  setting: { width: TOUCH_TARGET, height: TOUCH_TARGET, flexShrink: 1, ...centred },
  key: { width: KEY, height: KEY, backgroundColor: 'white', ...centred },
  ring: { width: 24, height: 24, borderRadius: 12, borderWidth: 1.5, ...centred },
  italic: { fontStyle: 'italic', fontWeight: 'bold' },
});
