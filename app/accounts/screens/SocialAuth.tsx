import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { rootStore } from '../../core/rootStore';
import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { providerSignIn } from '../../platform/backend/signIn/providerSignIn';
import { AppleIcon, FacebookIconFill, GoogleIconFill, type IconRenderer, Text, Touchable } from '../../ui';
import { AuthService } from '../AuthService';

// The providers require their own colours in both themes.
const brandColors = { Google: '#F04535', Facebook: '#3c5a97' };

export interface SocialPresses {
  onApplePress(): void;
  onGooglePress(): void;
  onFacebookPress(): void;
}

/** The sign-ins with the three providers. `run` is the one of `useAccountRequest`. */
export function useSocialSignIn(run: (button: string, request: () => Promise<void>) => void): SocialPresses {
  useEffect(() => rootStore.auth.initSocialSDK(), []);
  const service = AuthService.getInstance();
  return {
    onApplePress: () => run('apple', service.signInApple),
    onGooglePress: () => run('google', service.signInGoogle),
    onFacebookPress: () => run('facebook', service.signInFacebook),
  };
}

export function SocialAuth({
  hint,
  onApplePress,
  onGooglePress,
  onFacebookPress,
}: SocialPresses & { hint: string }) {
  return (
    <View style={styles.block}>
      <Text category="p2" status="control">
        {hint}
      </Text>
      <View style={styles.row}>
        {providerSignIn.supportsApple && <AppleIdAuthButton onPress={onApplePress} />}
        <SocialButton name="Google" icon={GoogleIconFill} onPress={onGooglePress} />
        <SocialButton name="Facebook" icon={FacebookIconFill} onPress={onFacebookPress} />
      </View>
    </View>
  );
}

function SocialButton({
  name,
  icon,
  onPress,
}: {
  name: keyof typeof brandColors;
  icon: IconRenderer;
  onPress(): void;
}) {
  const tintColor = useTheme()['text-control-color'];
  return (
    <NamedButton name={name} onPress={onPress}>
      <View style={[styles.circle, styles.centred, { backgroundColor: brandColors[name] }]}>
        {icon({ width: 22, height: 22, tintColor })}
      </View>
    </NamedButton>
  );
}

const AppleIdAuthButton = ({ onPress }: { onPress(): void }) => (
  <NamedButton name="Apple" onPress={onPress}>
    {AppleIcon(styles.circle)}
  </NamedButton>
);

// The icons are not the providers' logos, so each button needs its name.
function NamedButton({ name, onPress, children }: { name: string; onPress(): void; children: ReactNode }) {
  return (
    <Touchable activeOpacity={0.75} onPress={onPress} style={styles.button}>
      {children}
      <Text category="p2" appearance="hint">
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space(3), marginTop: space(2) },
  row: { flexDirection: 'row' },
  button: { width: space(20), alignItems: 'center', gap: space(1) },
  circle: { width: TOUCH_TARGET, height: TOUCH_TARGET, borderRadius: TOUCH_TARGET / 2 },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
