import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { createContext, use } from 'react';
import type { ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The height of the tab bar below a page, or without a tab bar the safe area at the window's edge. */
export function useBottomInsets(): { tabBar: number; edge: number } {
  const { bottom } = useSafeAreaInsets();
  const tabBar = use(BottomTabBarHeightContext);
  return tabBar === undefined ? { tabBar: 0, edge: bottom } : { tabBar, edge: 0 };
}

/** Whether dragging a list closes the keyboard. */
export const ListDragContext = createContext<ScrollViewProps['keyboardDismissMode']>('none');
