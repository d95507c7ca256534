/*
 * Draws a header button that hands the navigation and route of its screen to `onCreate`, which
 * supplies the press handler.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { RouteParams } from '../core/navigation/navigate';
import { tr } from '../i18n/tr';
import { onCreate } from '../messaging/chat/chatHeader';
import { Icon, type IconStyle, TopBarAction } from '../ui';

const createChatAction = () => (style: IconStyle) => <Icon name="person-add-outline" {...style} />;

export function NewChatButton() {
  // `useRoute` throws outside a screen. Its type argument isn't checked at run time, so mount the
  // button only on `conversations`.
  const screen = { navigation: useNavigation(), route: useRoute<RouteProp<RouteParams, 'conversations'>>() };
  return (
    <TopBarAction
      icon={createChatAction()}
      accessibilityLabel={tr('screens.chat.empty.button')}
      onPress={onCreate(screen)}
    />
  );
}
