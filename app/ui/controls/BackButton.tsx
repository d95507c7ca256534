import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { glyph, type IconRenderer } from '../icons/Icon';
import { TopBarAction } from './TopBar';

const arrow = glyph('arrow-ios-back');
const renderArrow: IconRenderer = (style) => arrow({ ...style, width: 24, height: 24 });

/** For the first screen of a modal's stack, where React Navigation shows no back button. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  return (
    <TopBarAction
      icon={renderArrow}
      accessibilityLabel={tr('common.back')}
      onPress={onPress ?? (() => navigation.goBack())}
      style={styles.place}
    />
  );
}

const styles = StyleSheet.create({ place: { marginLeft: -space(1) } });
