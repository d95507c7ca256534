import { type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { watchRow } from '../../platform/scrolling/scrollIntoView';
import { inheritFocus } from '../../platform/views/focus';
import { useDropSecondTap } from '../../platform/taps/useDropSecondTap';
import { MenuButton, type MenuItem } from '../../ui';

/** The row of buttons at the bottom of an editor. */
export function MenuBar({ items }: { items: MenuItem[] }) {
  const styles = useStyles();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const bar = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => watchRow(row), []);
  useLayoutEffect(() => inheritFocus(bar.current), []);
  useDropSecondTap();
  return (
    <View
      ref={bar}
      testID="main-menu"
      style={[styles.bar, { paddingBottom: useSafeAreaInsets().bottom || space(2) }]}
    >
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: space(5) }}
      >
        {items.map((item) => (
          <MenuButton key={`${item.title} ${item.icon}`} item={item} />
        ))}
      </ScrollView>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  bar: { paddingTop: 14, backgroundColor: theme['background-basic-color-2'] },
}));
