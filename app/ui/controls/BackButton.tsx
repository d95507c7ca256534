import { useNavigation } from '@react-navigation/native';

import { appInfo } from '../../platform/device/appInfo';
import { platformTexts } from '../../platform/platformTexts';
import { glyph } from '../icons/Icon';
import { TopBarAction } from './TopBar';

// The same arrow that the navigator draws on each system.
const arrow = glyph(appInfo.system === 'ios' ? 'arrow-ios-back' : 'arrow-back-outline');

/** For the first screen of a modal's stack, which gets no arrow from the navigator. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  return (
    <TopBarAction
      icon={arrow}
      accessibilityLabel={platformTexts.back}
      onPress={onPress ?? (() => navigation.goBack())}
    />
  );
}
