import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { ThemeContext } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Text, Toggle } from '../../ui';

export function DarkModeContainer() {
  const { currentTheme, followsDevice = false, toggleTheme } = use(ThemeContext);
  return (
    <View style={styles.page}>
      <SwitchRow
        label={tr('screens.profile.settings.darkModeCap')}
        checked={currentTheme === 'dark'}
        onChange={(dark) => toggleTheme(dark ? 'dark' : 'light')}
      />
      <SwitchRow
        label={tr('screens.profile.settings.useDeviceSettings')}
        checked={followsDevice}
        onChange={(follow) => toggleTheme(follow ? 'system' : currentTheme)}
      />
      <Text category="c1" appearance="hint">
        {tr('screens.profile.settings.hint')}
      </Text>
    </View>
  );
}

function SwitchRow({ label, ...toggle }: { label: string; checked: boolean; onChange(on: boolean): void }) {
  return (
    <View style={styles.row}>
      <Text category="s1" style={styles.label}>
        {label}
      </Text>
      <Toggle {...toggle} accessibilityLabel={label} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: space(4), paddingVertical: space(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(4), height: 50 },
  label: { flex: 1 },
});
