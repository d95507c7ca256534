import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { createContext, use } from 'react';
import type { ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** What lies under a page: a tab bar, or the edge of the window with the system's own bar. */
export function usePageFoot(): { tabBar: number; edge: number } {
  const { bottom } = useSafeAreaInsets();
  const tabBar = use(BottomTabBarHeightContext);
  return tabBar === undefined ? { tabBar: 0, edge: bottom } : { tabBar, edge: 0 };
}

/** What a drag in a list does to the keyboard. */
export const ListDragContext = createContext<ScrollViewProps['keyboardDismissMode']>('none');
