import { LinearGradient } from 'expo-linear-gradient';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { tr } from '../../i18n/tr';
import { urls } from '../backend/urls';
import type { HouseAd } from '../backend/protocol';
import { otherApps } from '../otherApps/otherApps';
import { DialogButton } from '../dialogs/DialogButton';
import { Label } from '../dialogs/Label';
import { darkroom } from '../dialogs/look';
import { ModalLayer } from '../dialogs/ModalLayer';
import { useEntrance } from '../dialogs/useEntrance';
import { crashLog } from '../tracking/crashLog';
import { Picture } from '../pictures/Picture';

export function followAd({ page }: HouseAd): void {
  otherApps.openUrl(urls.page(page)).catch((error) => crashLog.record('Unable to open ad', error));
}

interface Props {
  ad: HouseAd;
  onShow(): void;
  onClose(): void;
}

export function FullScreenAd({ ad, onShow, onClose }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const entrance = useEntrance();

  function follow() {
    followAd(ad);
    onClose();
  }

  return (
    <ModalLayer label={tr('ad.advertisement')} onShow={onShow} onEscape={() => onClose()}>
      <Animated.View style={[styles.screen, { opacity: entrance }]}>
        <Picture source={{ uri: ad.pictures.tall }} style={StyleSheet.absoluteFill} />
        <View style={[styles.top, { marginTop: top }]}>
          <View style={styles.mark}>
            <Label bold size={12} color={darkroom.text}>
              {tr('ad.advertisement')}
            </Label>
          </View>
          <Pressable role="button" aria-label={tr('ad.close')} onPress={() => onClose()} style={styles.close}>
            <Label bold size={14} color={darkroom.background}>
              {tr('common.close')}
            </Label>
          </Pressable>
        </View>
        <LinearGradient
          colors={[`${darkroom.background}00`, `${darkroom.background}E6`, darkroom.background]}
          locations={[0, 0.36, 1]}
          style={[styles.words, { paddingBottom: bottom + 24 }]}
        >
          <Label bold role="heading" size={24} color={darkroom.text} style={styles.centred}>
            {ad.title}
          </Label>
          <Label color={darkroom.hint} style={[styles.centred, styles.tagline]}>
            {ad.tagline}
          </Label>
          <DialogButton tone="accent" text={ad.action} onPress={follow} />
        </LinearGradient>
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between', backgroundColor: darkroom.background },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  mark: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 12, backgroundColor: darkroom.shade },
  close: {
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: darkroom.text,
  },
  words: { gap: 8, paddingTop: 80, paddingHorizontal: 24 },
  centred: { textAlign: 'center' },
  tagline: { marginBottom: 16 },
});
