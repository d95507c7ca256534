import { useReducedMotion } from 'react-native-reanimated';
// oxlint-disable-next-line no-restricted-imports -- this is what everyone else uses
import { type Route, TabView, type TabViewProps } from 'react-native-tab-view';

import { Reachable } from '../../platform/views/Reachable';

/**
 * Pages side by side, under a `TopTabbar`. Left to itself the library would hide the keyboard whenever pages
 * are laid out, even while the user types on another screen.
 */
export function TabPages<Page extends Route>({ renderScene, ...rest }: TabViewProps<Page>) {
  const { routes, index } = rest.navigationState;
  return (
    <TabView
      keyboardDismissMode="on-drag"
      animationEnabled={!useReducedMotion()}
      renderScene={(scene) => (
        <Reachable when={scene.route.key === routes[index]?.key}>{renderScene(scene)}</Reachable>
      )}
      {...rest}
    />
  );
}
