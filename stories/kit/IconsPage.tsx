/*
 * Draws the exports of three icon modules as tiles labelled with the export name. Each module has
 * its own calling convention: glyphs are called with a size, pictures are functions or assets and
 * are drawn twice, and tab icons are mounted as components. The tiles come from listing the
 * modules, so a new export appears here by itself and has to follow the convention of its module.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { radius, space } from '../../app/core/theme/metrics';
import { useTheme } from '../../app/core/theme/ThemeContext';
import { AssetIcon, Text } from '../../app/ui';
import * as glyphIcons from '../../app/ui/icons/glyphIcons';
import * as pictureIcons from '../../app/ui/icons/pictureIcons';
import * as tabIcons from '../../app/ui/icons/tabIcons';
import { Story } from '../Story';

const size = { width: 28, height: 28 };
/**
 * TabIcon is left out because the remaining exports are mounted as finished icons with nothing but
 * a style.
 */
const { TabIcon: _shared, ...namedTabIcons } = { ...tabIcons };

export function IconsPage() {
  const theme = useTheme();
  const tinted = { ...size, tintColor: theme['text-primary-color'] };
  // Used behind AddIcon alone. For the other names the style expression is false, which React
  // Native ignores.
  const onAccent = { backgroundColor: theme['color-primary-default'], borderRadius: radius.small };
  return (
    <>
      <Story title="Glyphs" row>
        {Object.entries(glyphIcons).map(([name, icon]) => (
          <Tile key={name} name={name}>
            <View style={name === 'AddIcon' && onAccent}>{icon(size)}</View>
          </Tile>
        ))}
      </Story>
      <Story title="Pictures, plain and tinted" row>
        {Object.entries(pictureIcons).map(([name, icon]) => {
          // Both kinds of export become a function of a style, so the tile can draw the same
          // picture once at its plain size and once with the tint added.
          const draw = typeof icon === 'function' ? icon : (style: typeof size) => AssetIcon(icon, style);
          return (
            <Tile key={name} name={name}>
              {draw(size)}
              {draw(tinted)}
            </Tile>
          );
        })}
      </Story>
      <Story title="Tabs" row>
        {Object.entries(namedTabIcons).map(([name, TabIcon]) => (
          <Tile key={name} name={name}>
            <TabIcon style={tinted} />
          </Tile>
        ))}
      </Story>
    </>
  );
}

/**
 * The name doubles as testID, so a tile can be found by its export name even when the visible
 * label is cut to one line.
 */
function Tile({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View testID={name} style={styles.tile}>
      <View style={styles.icons}>{children}</View>
      <Text category="c1" appearance="hint" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: '30%', alignItems: 'center', gap: space(1), paddingVertical: space(1) },
  icons: { flexDirection: 'row', gap: space(2) },
  name: { fontSize: 10 },
});
