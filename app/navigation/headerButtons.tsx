import { useNavigation, useRoute } from '@react-navigation/native';

import { tr } from '../i18n/tr';
import { onCreate } from '../messaging/chatHeader';
import { Icon, type IconStyle, TopBarAction } from '../ui';

/** For the first screen of a modal's stack, which gets no arrow from the navigator. */
export function BackButton() {
  const navigation = useNavigation();
  return (
    <TopBarAction
      icon={(style) => <Icon name="arrow-ios-back" {...style} />}
      accessibilityLabel="Go back"
      onPress={() => navigation.goBack()}
    />
  );
}

export const createChatAction = () => (style: IconStyle) => <Icon name="person-add-outline" {...style} />;

export function NewChatButton() {
  const screen = { navigation: useNavigation(), route: useRoute() };
  return (
    <TopBarAction
      icon={createChatAction()}
      accessibilityLabel={tr('screens.chat.empty.button')}
      onPress={onCreate(screen)}
    />
  );
}
