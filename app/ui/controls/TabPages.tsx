// oxlint-disable-next-line no-restricted-imports -- this is what everyone else uses
import { type Route, TabView, type TabViewProps } from 'react-native-tab-view';

/**
 * Pages side by side, under a `TopTabbar`. Left to itself the library would hide the keyboard whenever pages
 * are laid out, even while the user types on another screen.
 */
export const TabPages = <Page extends Route>(props: TabViewProps<Page>) => (
  <TabView keyboardDismissMode="on-drag" {...props} />
);
