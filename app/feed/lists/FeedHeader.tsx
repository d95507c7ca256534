import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { Route, TabBarProps } from 'react-native-tab-view';

import { actionWithPermissionCheck } from '../../accounts/permissions';
import type { ScreenProps } from '../../core/navigation/feature';
import { navigate } from '../../core/navigation/navigate';
import { touchTarget } from '../../core/theme/metrics';
import { ActivityButton, ChatButton } from '../../messaging/unreadButtons';
import { FeedCopilotScreen } from '../../tours/tours';
import { Step, TopTabbar } from '../../ui';

/** Stands where the pages expect their tab bar, and puts it into the screen's header instead. */
export function FeedHeader(bar: TabBarProps<Route>) {
  const navigation = useNavigation() as ScreenProps<'feed'>['navigation'];
  useLayoutEffect(() => {
    const openChat = () => actionWithPermissionCheck('message', () => navigate(navigation, 'conversations'));
    navigation.setOptions({
      headerLeft: () => <ChatButton onChat={openChat} />,
      headerTitle: () => <FeedTitle {...bar} />,
      headerRight: () => <ActivityButton onPress={() => navigate(navigation, 'activity')} />,
    });
  }, [navigation, bar]);
  return null;
}

function FeedTitle(bar: TabBarProps<Route>) {
  const width = 0.7 * useWindowDimensions().width;
  return (
    <Step context={FeedCopilotScreen.getInstance().getContext('FeedSelector')}>
      <TopTabbar
        {...bar}
        style={[styles.bar, { width }]}
        labelStyle={styles.label}
        indicatorStyle={styles.indicator}
      />
    </Step>
  );
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 0 },
  label: { fontSize: 12 },
  // The bar looks 30 high, and takes taps above and below that.
  indicator: { bottom: (touchTarget - 30) / 2 },
});
