/*
 * Draws library pages under a bar of top tabs. LibraryTabs is controlled: the caller passes the
 * index and gets each change back through onIndexChange. RememberedTabs wraps it and keeps that
 * index in storage under storageKey, starting from the first tab.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useStorage } from '../../../core/storage';
import { tr } from '../../../i18n/tr';
import { type CopilotContext, Step, TabPages, TopTabbar } from '../../../ui';

export const tabTitles = {
  store: tr('screens.editor.tabStore'),
  sorvani: 'Sorvani',
  my: tr('screens.editor.tabMy'),
  shared: tr('screens.editor.tabShared'),
};

interface Props<Tab> {
  tabs: Tab[];
  /** Called when the page is first shown. The page then stays mounted. */
  renderPage(tab: Tab): ReactNode;
}

interface ChosenTab {
  index: number;
  onIndexChange(index: number): void;
  barStep?: CopilotContext;
}

export function LibraryTabs<Tab extends { key: string; title: string }>(props: Props<Tab> & ChosenTab) {
  return (
    <TabPages
      navigationState={{ index: props.index, routes: props.tabs }}
      onIndexChange={props.onIndexChange}
      renderTabBar={(bar) => (
        <Step context={props.barStep}>
          <TopTabbar {...bar} labelStyle={styles.label} />
        </Step>
      )}
      renderScene={({ route }) => props.renderPage(route)}
    />
  );
}

/** Library tabs that open on the tab where the user left them. */
export function RememberedTabs<Tab extends { key: string; title: string }>({
  storageKey,
  ...props
}: Props<Tab> & { storageKey: string }) {
  // Guards the stored index, since the set of tabs may differ from when it was saved. With three
  // tabs, 2 passes, while 3, -1, 1.5 and the text "1" fail.
  const isTab = (index: unknown) => typeof index === 'number' && index in props.tabs;
  const [index, setIndex] = useStorage(storageKey, 0, isTab);
  return <LibraryTabs {...props} index={index} onIndexChange={setIndex} />;
}

const styles = StyleSheet.create({ label: { fontSize: 12 } });
