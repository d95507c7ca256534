import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { tr } from '../../i18n/tr';
import { Text, Touchable } from '../../ui';

interface MenuTab {
  title: string;
  /** Mounted anew each time the user switches to the tab. */
  component?: ReactNode;
  /** Called on each tap, also when the tab is selected already. */
  onSelected?(): void;
}

/** The tab that removes a decoration, if it can be removed. */
export const noneTab = (onNone?: () => void): MenuTab[] =>
  onNone ? [{ title: tr('screens.contentCreator.options.none'), onSelected: onNone }] : [];

/** Controls above a strip of tabs. It opens on the first tab that has any. */
export function DoubleMenu({ groups }: { groups: MenuTab[] }) {
  const [selected, setSelected] = useState(() => groups.findIndex(({ component }) => component));
  return (
    <>
      <View key={selected}>{groups[selected]?.component}</View>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {groups.map(({ title, onSelected }, index) => (
          <Touchable
            key={title}
            role="tab"
            aria-selected={index === selected}
            style={styles.tab}
            onPress={() => {
              setSelected(index);
              onSelected?.();
            }}
          >
            <Text category="s1" status={index === selected ? 'primary' : 'basic'}>
              {title.toUpperCase()}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 14 },
  tab: { height: 36, justifyContent: 'center', paddingHorizontal: 11 },
});
