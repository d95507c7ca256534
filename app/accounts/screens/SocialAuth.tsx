import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { rootStore } from '../../core/rootStore';
import { space, touchTarget } from '../../core/theme/metrics';
import { providerSignIn } from '../../platform/backend/providerSignIn';
import {
  AppleIcon,
  Button,
  FacebookIconFill,
  GoogleIconFill,
  type IconRenderer,
  Text,
  Touchable,
} from '../../ui';
import { AuthService } from '../AuthService';

// The providers prescribe their own colours, whatever the theme.
const brandColors = { Google: '#F04535', Facebook: '#3c5a97' };

export interface SocialPresses {
  onApplePress(): void;
  onGooglePress(): void;
  onFacebookPress(): void;
}

/** The three provider sign-ins, each run through the screen's own `run`. */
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
}: SocialPresses & { hint?: string }) {
  return (
    <View style={styles.block}>
      {!!hint && (
        <Text category="p2" status="control">
          {hint}
        </Text>
      )}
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
  ...button
}: {
  name: keyof typeof brandColors;
  icon: IconRenderer;
  onPress(): void;
}) {
  return (
    <Button {...button} aria-label={name} style={[styles.circle, { backgroundColor: brandColors[name] }]} />
  );
}

function AppleIdAuthButton({ onPress }: { onPress(): void }) {
  return (
    <Touchable aria-label="Apple" activeOpacity={0.75} onPress={onPress}>
      {AppleIcon(styles.circle)}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space(4), marginTop: space(3) },
  row: { flexDirection: 'row', gap: space(6) },
  circle: { width: touchTarget, height: touchTarget, borderRadius: touchTarget / 2 },
});
