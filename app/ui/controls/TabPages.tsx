import { use } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
// oxlint-disable-next-line no-restricted-imports -- all other files use this component
import { type Route, TabView, type TabViewProps } from 'react-native-tab-view';

import { Reachable } from '../../platform/views/Reachable';
import { TourTargetsContext } from '../Step';
import { topTabbarMargin } from './TopTabbar';

/**
 * Pages side by side under a `TopTabbar`, each rendered when it is first shown. By default, the library would
 * hide the keyboard whenever pages are laid out, even while the user types on another screen.
 */
export function TabPages<Page extends Route>({ renderScene, style, ...rest }: TabViewProps<Page>) {
  const { routes, index } = rest.navigationState;
  const { width } = useWindowDimensions();
  const tourTargets = use(TourTargetsContext);
  return (
    <TabView
      lazy
      initialLayout={{ width }}
      keyboardDismissMode="on-drag"
      animationEnabled={!useReducedMotion()}
      renderScene={(scene) => {
        const shown = scene.route.key === routes[index]?.key;
        return (
          // A tour must not point at a control on a hidden page.
          <TourTargetsContext value={shown ? tourTargets : undefined}>
            <Reachable when={shown}>{renderScene(scene)}</Reachable>
          </TourTargetsContext>
        );
      }}
      {...rest}
      style={[styles.pages, style]}
    />
  );
}

// TabView clips its content, including the tabs in the bar.
const styles = StyleSheet.create({ pages: { marginTop: -topTabbarMargin, paddingTop: topTabbarMargin } });
