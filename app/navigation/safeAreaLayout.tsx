import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sharedScreens } from './stacks';

interface Props {
  route: { name: string };
  children: ReactElement;
}

/** The layout of a stack without tabs: screens that are made to stand above them find the system's own bar there. */
export const safeAreaLayout = ({ route, children }: Props) =>
  Object.hasOwn(sharedScreens, route.name) ? <AboveEdge>{children}</AboveEdge> : children;

function AboveEdge({ children }: Pick<Props, 'children'>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <BottomTabBarHeightContext value={bottom}>
      <View style={{ flex: 1, paddingBottom: bottom }}>{children}</View>
    </BottomTabBarHeightContext>
  );
}
