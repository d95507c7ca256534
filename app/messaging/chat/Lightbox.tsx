import { useCallback, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Destination } from '../../core/navigation/navigate';
import { DarkTheme } from '../../core/theme/DarkTheme';
import { space } from '../../core/theme/metrics';
import { resolvedThemes } from '../../core/theme/themes';
import { tr } from '../../i18n/tr';
import { appInfo } from '../../platform/device/appInfo';
import { ModalLayer } from '../../platform/dialogs/ModalLayer';
import { useEntrance } from '../../platform/dialogs/useEntrance';
import { Button, Picture } from '../../ui';
import type { MessageLink } from './messageLinks';

interface Props {
  picture: string;
  links: MessageLink[];
  /** Called after the lightbox has faded, with the chosen link. Keep it stable between renders. */
  onClosed: (choice?: Destination) => void;
}

/** A message's picture, as large as the screen allows. */
export function Lightbox({ picture, links, onClosed }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const [closing, setClosing] = useState<{ choice?: Destination }>();
  const close = (choice?: Destination) => setClosing((earlier) => earlier ?? { choice });
  const progress = useEntrance(
    closing !== undefined,
    useCallback(() => onClosed(closing?.choice), [onClosed, closing]),
  );
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.85, 1] });

  return (
    <ModalLayer label={tr('common.photo')} onEscape={() => close()}>
      <DarkTheme>
        <Animated.View
          style={[styles.background, { opacity: progress, paddingTop: top, paddingBottom: bottom }]}
        >
          <Pressable accessible={false} tabIndex={-1} onPress={() => close()} style={styles.fill}>
            <Animated.View style={[styles.fill, { transform: [{ scale }] }]}>
              <Picture source={{ uri: picture }} fit="contain" style={styles.fill} />
            </Animated.View>
          </Pressable>
          <View style={styles.bar}>
            <View style={styles.links}>
              {links.map(({ title, destination }) => (
                <Button
                  key={title}
                  appearance="outline"
                  onPress={() => close(destination)}
                  style={styles.link}
                >
                  {title}
                </Button>
              ))}
            </View>
            <Button appearance="outline" status="basic" onPress={() => close()}>
              {tr('screens.chat.close')}
            </Button>
          </View>
        </Animated.View>
      </DarkTheme>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  background: {
    flex: 1,
    flexDirection: appInfo.system === 'android' ? 'column-reverse' : 'column',
    backgroundColor: resolvedThemes.dark['background-basic-color-1'],
  },
  fill: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  bar: { height: 150, justifyContent: 'center', gap: space(3), paddingHorizontal: space(4) },
  links: { flexDirection: 'row', gap: space(3) },
  link: { flex: 1 },
});
