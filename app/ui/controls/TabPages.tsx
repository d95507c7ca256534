import { StyleSheet } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
// oxlint-disable-next-line no-restricted-imports -- this is what everyone else uses
import { type Route, TabView, type TabViewProps } from 'react-native-tab-view';

import { Reachable } from '../../platform/views/Reachable';
import { topTabbarMargin } from './TopTabbar';

/**
 * Pages side by side, under a `TopTabbar`. Left to itself the library would hide the keyboard whenever pages
 * are laid out, even while the user types on another screen.
 */
export function TabPages<Page extends Route>({ renderScene, style, ...rest }: TabViewProps<Page>) {
  const { routes, index } = rest.navigationState;
  return (
    <TabView
      keyboardDismissMode="on-drag"
      animationEnabled={!useReducedMotion()}
      renderScene={(scene) => (
        <Reachable when={scene.route.key === routes[index]?.key}>{renderScene(scene)}</Reachable>
      )}
      {...rest}
      style={[styles.pages, style]}
    />
  );
}

// The pages are cut off at their edge, and the bar's tabs with them.
const styles = StyleSheet.create({ pages: { marginTop: -topTabbarMargin, paddingTop: topTabbarMargin } });
