import { type ComponentRef, type Ref, useEffect } from 'react';
import { Pressable, ScrollView, View, type ViewProps } from 'react-native';

import { radius, space, TOUCH_TARGET } from '../core/theme/metrics';
import { makeStyles, useTheme } from '../core/theme/ThemeContext';
import { tr } from '../i18n/tr';
import { announce } from '../platform/device/screenReader';
import { Spinner } from '../platform/views/Spinner';
import { Text } from '../ui';
import type { NameOption, Notice } from './nameOptions';

const noticeTexts = {
  noResults: { title: tr('common.empty.title'), subtitle: tr('common.empty.subtitle') },
  startTyping: { title: tr('common.startTyping.title'), subtitle: tr('common.startTyping.subtitle') },
};

/** Announces the options, since screen readers don't read what appears below a field. */
function useAnnouncement(suggestions: Props['suggestions']): void {
  const lines =
    typeof suggestions !== 'string'
      ? suggestions.map(({ title }) => title)
      : suggestions === 'loading'
        ? []
        : Object.values(noticeTexts[suggestions]);
  const text = lines.join('. ');
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}

interface Props extends Pick<ViewProps, 'onKeyDown' | 'style'> {
  ref?: Ref<ComponentRef<typeof View>>;
  /** The names, at least one, or a notice. */
  suggestions: readonly NameOption[] | Notice;
  onSelect(option: NameOption): void;
  onFocus(): void;
  onBlur(): void;
}

export function NameOptionList({ suggestions, onSelect, onFocus, onBlur, style, ...rest }: Props) {
  const styles = useStyles();
  const theme = useTheme();
  useAnnouncement(suggestions);

  return (
    <View {...rest} testID="name-options" style={[styles.panel, style]}>
      {suggestions === 'loading' ? (
        <Spinner color={theme['text-hint-color']} style={styles.row} />
      ) : typeof suggestions === 'string' ? (
        <View style={styles.row}>
          <Lines {...noticeTexts[suggestions]} />
        </View>
      ) : (
        <ScrollView keyboardShouldPersistTaps="always" style={styles.rows}>
          {suggestions.map((option) => (
            <Pressable
              key={`${option.title} ${option.subtitle}`}
              role="button"
              onPress={() => onSelect(option)}
              onFocus={onFocus}
              onBlur={onBlur}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <Lines {...option} />
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

function Lines({ title, subtitle }: NameOption) {
  return (
    <>
      <Text category="s2" numberOfLines={1}>
        {title}
      </Text>
      {subtitle !== '' && subtitle !== title && (
        <Text category="c1" appearance="hint">
          {subtitle}
        </Text>
      )}
    </>
  );
}

const rowHeight = TOUCH_TARGET + space(1);

const useStyles = makeStyles((theme) => ({
  // Half a row, to show that there are more.
  rows: { maxHeight: 5.5 * rowHeight },
  panel: {
    overflow: 'hidden',
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: theme['border-basic-color-4'],
    backgroundColor: theme['background-basic-color-2'],
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.28)',
  },
  row: {
    minHeight: rowHeight,
    justifyContent: 'center',
    paddingHorizontal: space(4),
    paddingVertical: space(1),
    outlineOffset: -2,
  },
  pressed: { backgroundColor: theme['background-basic-color-4'] },
}));
