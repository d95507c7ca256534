import { StyleSheet, useWindowDimensions } from 'react-native';
import type { Route, TabBarProps } from 'react-native-tab-view';

import { TOUCH_TARGET } from '../../core/theme/metrics';
import type { Copilot } from '../Step';
import { TopTabbar } from './TopTabbar';

/** Tabs in place of a screen's title. */
export function TitleTabbar<Tab extends Route>(bar: TabBarProps<Tab> & { copilot?: Copilot }) {
  const width = 0.7 * useWindowDimensions().width;
  return (
    <TopTabbar
      {...bar}
      style={[styles.bar, { width }]}
      labelStyle={styles.label}
      indicatorStyle={styles.indicator}
    />
  );
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 0 },
  label: { fontSize: 12 },
  // The bar looks 30 high, and takes taps above and below that.
  indicator: { bottom: (TOUCH_TARGET - 30) / 2 },
});
