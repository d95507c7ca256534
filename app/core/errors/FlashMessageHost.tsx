import { useCallback, useState, useSyncExternalStore } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { tr } from '../../i18n/tr';
import { Glyph } from '../../platform/dialogs/Glyph';
import { Label } from '../../platform/dialogs/Label';
import { TopLayer } from '../../platform/dialogs/TopLayer';
import { useEntrance } from '../../platform/dialogs/useEntrance';
import { radius, space, topBarHeight } from '../theme/metrics';
import { useTheme } from '../theme/ThemeContext';
import { flashBar, type FlashMessage } from './flashBar';

/** Renders the flash message. It leaves the header free, which may hold the button to try again. */
export function FlashMessageHost() {
  const current = useSyncExternalStore(flashBar.subscribe, flashBar.current);
  // The last message stays rendered while it slides out.
  const [displayed, setDisplayed] = useState(current);
  if (current && current !== displayed) setDisplayed(current);
  const onLeft = useCallback(() => setDisplayed(undefined), []);

  if (!displayed) return null;
  return (
    <TopLayer>
      <Bar flash={displayed} leaving={!current} onLeft={onLeft} />
    </TopLayer>
  );
}

function Bar({ flash, leaving, onLeft }: { flash: FlashMessage; leaving: boolean; onLeft(): void }) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  const entrance = useEntrance(leaving, onLeft);
  const translateY = entrance.interpolate({ inputRange: [0, 1], outputRange: [-space(12), 0] });
  const { type, icon, message, description, centred } = flash;
  const fill = type ? theme[`color-${type}-default`] : theme['background-alternative-color-1'];
  const ink = theme[type ? 'text-control-color' : 'text-alternate-color'];

  return (
    <Animated.View
      role="alert"
      style={[
        styles.place,
        { top: insets.top + topBarHeight, opacity: entrance, transform: [{ translateY }] },
      ]}
    >
      <Pressable
        accessibilityHint={tr('common.dismissHint')}
        onPress={() => flashBar.hide(flash)}
        style={[styles.bar, { backgroundColor: fill }, flash.style]}
      >
        {icon ? (
          <View style={[styles.icon, { backgroundColor: ink }]}>
            <Glyph name={icon} size={20} color={fill} />
          </View>
        ) : null}
        <View style={styles.texts}>
          {message ? (
            <Label
              size={centred ? 20 : undefined}
              color={ink}
              style={[styles.heading, centred && styles.centred]}
            >
              {message}
            </Label>
          ) : null}
          {description ? (
            <Label
              size={14}
              color={ink}
              numberOfLines={6}
              style={[styles.body, centred && [styles.centred, styles.apart]]}
            >
              {description}
            </Label>
          ) : null}
        </View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: space(2), right: space(2) },
  bar: {
    minHeight: space(14),
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderRadius: radius.large,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.28)',
  },
  icon: {
    width: space(7),
    height: space(7),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.large,
  },
  texts: { flex: 1 },
  centred: { textAlign: 'center' },
  apart: { marginVertical: 14 },
  heading: { fontFamily: 'opensans-bold' },
  body: { fontFamily: 'opensans-regular' },
});
