/*
 * Draws the icons of the tabs, tinted by the style that the caller passes in. Pictures go through
 * `TabIcon`, while the heart is a vector glyph. When `copilot` props are given, they go on a
 * wrapping view that takes over the size and margins of the icon.
 */
import { type ColorValue, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';

import fantasy from '../../assets/icons/icon-fantasy8.png';
import grid from '../../assets/icons/icon-grid.png';
import pitchTab from '../../assets/icons/icon-pitch-tab.png';
import rewards from '../../assets/icons/icon-rewards.png';
import soccer from '../../assets/icons/icon-soccer.png';
import { Picture, type PictureSource } from '../../platform/pictures/Picture';
import type { Copilot } from '../Step';
import { Icon } from './Icon';

interface TabIconProps {
  style?: StyleProp<ImageStyle>;
  copilot?: Copilot;
}

export function TabIcon({ style, copilot, imageSource }: TabIconProps & { imageSource: PictureSource }) {
  // Without `copilot` no wrapper is needed, and the picture takes the whole style, tint included.
  if (!copilot) return <Picture source={imageSource} fit="contain" style={style} />;
  // A `View` has no `tintColor`, so the tint is split off for the picture and the rest sizes the
  // wrapper. Flattening an undefined style gives undefined, hence the empty object.
  const { tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  // `collapsable={false}` keeps Android from removing the wrapper from the native view tree.
  return (
    <View {...copilot} collapsable={false} style={box}>
      <Picture source={imageSource} fit="contain" tintColor={tintColor} style={StyleSheet.absoluteFill} />
    </View>
  );
}

/**
 * The colour is `color`, then the tint of the style, then the theme's text colour, which `Icon`
 * falls back to.
 */
export function HeartIconTab({ style, color, copilot }: TabIconProps & { color?: ColorValue }) {
  const { tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <View {...copilot} collapsable={false} style={box}>
      <Icon
        name="heart-outline"
        width={box.width ?? 24}
        height={box.height ?? 24}
        fill={color ?? tintColor}
      />
    </View>
  );
}

export const GridIconTab = (props: TabIconProps) => <TabIcon {...props} imageSource={grid} />;
export const PlayerIconTab = (props: TabIconProps) => <TabIcon {...props} imageSource={soccer} />;
export const FantasyIconTab = (props: TabIconProps) => <TabIcon {...props} imageSource={fantasy} />;
export const SquadIconTab = (props: TabIconProps) => <TabIcon {...props} imageSource={pitchTab} />;
export const AchievementIconTab = (props: TabIconProps) => <TabIcon {...props} imageSource={rewards} />;
