import { useNavigation } from '@react-navigation/native';

import { Icon } from '../icons/Icon';
import { TopBarAction } from './TopBar';

/** For the first screen of a modal's stack, which gets no arrow from the navigator. */
export function BackButton({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  return (
    <TopBarAction
      icon={(style) => <Icon name="arrow-ios-back" {...style} />}
      accessibilityLabel="Go back"
      onPress={onPress ?? (() => navigation.goBack())}
    />
  );
}
