import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logo, screenBackground } from '../../core/media/images';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { Button, glyph, ImageOverlay, ScrollableAvoidKeyboard, Picture, Text, TopBarAction } from '../../ui';
import { DarkScene } from './DarkScene';

interface Props {
  title: string;
  subtitle?: string;
  /** The link to another auth screen, at the bottom of the page. */
  link: { text: string; onPress(): void };
  onSkipLogin?(): void;
  children: ReactNode;
}

/** The layout of the sign-in, sign-up, forgot-password and set-user-name screens. */
export function AuthPage({ title, subtitle, link, onSkipLogin, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <DarkScene>
      <ImageOverlay source={screenBackground.imageSource} style={styles.page}>
        <ScrollableAvoidKeyboard
          contentContainerStyle={[
            styles.content,
            { paddingTop: top + space(4), paddingBottom: bottom + space(3) },
          ]}
        >
          <View style={styles.middle}>
            <View style={styles.form}>
              <View style={styles.heading}>
                <Picture source={logo.imageSource} fit="contain" style={styles.logo} />
                <Text role="heading" category="h3" status="control" style={styles.centred}>
                  {title}
                </Text>
                {!!subtitle && (
                  <Text status="control" style={styles.centred}>
                    {subtitle}
                  </Text>
                )}
              </View>
              {children}
            </View>
          </View>
          <Button appearance="ghost" status="control" onPress={link.onPress}>
            {link.text}
          </Button>
        </ScrollableAvoidKeyboard>
        {onSkipLogin && (
          <TopBarAction
            icon={glyph('close-outline')}
            accessibilityLabel={tr('common.skipLogin')}
            onPress={onSkipLogin}
            style={[styles.close, { top: top + space(2) }]}
          />
        )}
      </ImageOverlay>
    </DarkScene>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, gap: space(3), paddingHorizontal: space(6) },
  middle: { flexGrow: 1, justifyContent: 'center' },
  // As tall as the longest form, so that logo and title have the same position on each page.
  form: { minHeight: 480, gap: space(3) },
  heading: { alignItems: 'center', gap: space(3), marginBottom: space(3) },
  logo: { width: 64, height: 64 },
  close: { position: 'absolute', left: space(2) },
  centred: { textAlign: 'center' },
});
