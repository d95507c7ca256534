import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { Route, TabBarProps } from 'react-native-tab-view';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate } from '../../core/navigation/navigate';
import { ChatNavigatorNodes, FeedNavigatorNodes } from '../../core/navigation/routes';
import { ActivityButton, ChatButton } from '../../messaging/unreadButtons';
import { FeedCopilotScreen } from '../../tours/tours';
import { Step, TitleTabbar } from '../../ui';

/** Rendered in place of the pages' tab bar. It moves the tab bar into the screen's header. */
export function FeedHeader(bar: TabBarProps<Route>) {
  const navigation = useNavigation() as ScreenProps<'feed'>['navigation'];
  useLayoutEffect(() => {
    const openChat = () =>
      actionWithPermissionCheck('message', () => navigate(navigation, ChatNavigatorNodes.Conversations));
    navigation.setOptions({
      headerLeft: () => <ChatButton onChat={openChat} />,
      headerTitle: () => <FeedTitle {...bar} />,
      headerRight: () => <ActivityButton onPress={() => navigate(navigation, FeedNavigatorNodes.Activity)} />,
    });
  }, [navigation, bar]);
  return null;
}

function FeedTitle(bar: TabBarProps<Route>) {
  return (
    <Step context={FeedCopilotScreen.getInstance().getContext('FeedSelector')}>
      <TitleTabbar {...bar} />
    </Step>
  );
}
