import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sharedScreens } from './stacks';

interface Props {
  route: { name: string };
  children: ReactElement;
}

/**
 * The layout of a stack without tabs. Screens that are also used in the tabs leave room for the tab bar. Here
 * they leave room for the system's navigation bar instead.
 */
export const safeAreaLayout = ({ route, children }: Props) =>
  Object.hasOwn(sharedScreens, route.name) ? <AboveSystemBar>{children}</AboveSystemBar> : children;

function AboveSystemBar({ children }: Pick<Props, 'children'>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomTabBarHeightContext value={bottom}>
      <View style={{ flex: 1, paddingBottom: bottom }}>{children}</View>
    </BottomTabBarHeightContext>
  );
}
