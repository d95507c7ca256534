import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { radius, space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { Button } from '../controls/Button';
import { Text } from '../controls/Text';
import { textStyle } from '../controls/textStyle';

export interface SharePostReminderProps {
  onLaterPress: () => void;
  onSharePress: () => void;
}

export function SharePostReminder({ onLaterPress, onSharePress }: SharePostReminderProps) {
  const { width } = useWindowDimensions();
  return (
    <LinearGradient
      colors={['#8A2387', '#E94057', '#f64f59']}
      start={[0, 0]}
      end={[1, 1]}
      style={styles.card}
    >
      <Text category="h6" status="control" style={styles.title}>
        {tr('screens.posts.shareTitle')}
      </Text>
      <Text category="c2" status="control" style={[styles.message, { width: width / 2 }]}>
        {tr('screens.posts.shareMessage')}
      </Text>
      <View style={styles.buttons}>
        <Button appearance="ghost" status="control" textStyle={textStyle.paragraph} onPress={onLaterPress}>
          {tr('screens.posts.shareLater')}
        </Button>
        <Button appearance="ghost" status="control" textStyle={textStyle.headline} onPress={onSharePress}>
          {tr('screens.posts.shareNow')}
        </Button>
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    paddingTop: space(4),
    paddingBottom: space(1),
    paddingHorizontal: space(8),
    borderRadius: radius.large,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.28)',
  },
  title: { fontSize: 14 },
  message: { marginTop: space(1), fontSize: 11, textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: space(2) },
});
