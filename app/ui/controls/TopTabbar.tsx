import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { type Route, TabBar, type TabBarProps, type TabDescriptor } from 'react-native-tab-view';

import { TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { keyboard } from '../../platform/keyboard/keyboard';
import type { Copilot } from '../Step';
import { Text } from './Text';

const TopTabbarHeight = 34;
/** The height of the touch area above and below the bar. */
export const topTabbarMargin = (TOUCH_TARGET - TopTabbarHeight) / 2;

type Props<Tab extends Route> = TabBarProps<Tab> & { labelStyle?: StyleProp<TextStyle>; copilot?: Copilot };

/** The bar of `TabPages`: `renderTabBar={(props) => <TopTabbar {...props} />}`. */
export function TopTabbar<Tab extends Route>({ labelStyle, copilot, ...bar }: Props<Tab>) {
  const theme = useTheme();
  const styles = useStyles();

  const describe = (route: Tab): TabDescriptor<Tab> => ({
    ...bar.options?.[route.key],
    labelText: route.title || 'N/A',
    label: ({ labelText, color }) => (
      <Text category="s2" numberOfLines={2} style={[styles.label, { color }, labelStyle]}>
        {labelText}
      </Text>
    ),
  });

  return (
    <View {...copilot} collapsable={false} style={[styles.bar, bar.style]}>
      <TabBar
        activeColor={theme['text-primary-color']}
        inactiveColor={theme['text-hint-color']}
        pressColor={theme['color-primary-transparent-default']}
        {...bar}
        onTabPress={(press) => {
          keyboard.dismiss();
          bar.onTabPress?.(press);
        }}
        options={Object.fromEntries(bar.navigationState.routes.map((route) => [route.key, describe(route)]))}
        style={styles.tabs}
        tabStyle={styles.tab}
        indicatorStyle={[styles.indicator, bar.indicatorStyle]}
      />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  bar: {
    // Above the page, so that the touch area works there.
    zIndex: 1,
    height: TopTabbarHeight,
    backgroundColor: theme['background-basic-color-1'],
    borderBottomColor: theme['border-basic-color-3'],
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  tabs: {
    height: TOUCH_TARGET,
    marginVertical: -topTabbarMargin,
    backgroundColor: 'transparent',
    elevation: 0,
    boxShadow: 'none',
    shadowOpacity: 0,
  },
  // Stretched, a long label wraps inside its tab. Centred, it would overlap the next one.
  tab: { minHeight: TOUCH_TARGET, alignItems: 'stretch', paddingVertical: 0, paddingHorizontal: 2 },
  label: { lineHeight: 15, textAlign: 'center' },
  indicator: { bottom: topTabbarMargin, backgroundColor: theme['text-primary-color'] },
}));
