import { type ComponentType, createElement, memo, type ReactElement } from 'react';
import { type ColorValue, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { useTheme } from '../../core/theme/ThemeContext';
import glyphs from './glyphs.json';

/** To add one of the eva icons: `npm run art:glyphs -- bell-outline`. */
export type GlyphName = keyof typeof glyphs;

/** Size, tint and margins of an icon, given directly or under `style`. */
export interface IconStyle extends ImageStyle {
  fill?: ColorValue;
  style?: StyleProp<ImageStyle>;
}

/** How controls take an icon: they call it with the size and tint that suit them. */
export type IconRenderer = (style: IconStyle) => ReactElement;

const shapes = { path: Path, rect: Rect, circle: Circle };

export const Icon = memo(function Icon({ name, fill, style, ...direct }: IconStyle & { name: GlyphName }) {
  const themeColor = useTheme()['text-basic-color'];
  const { tintColor, ...box } = {
    width: 24,
    height: 24,
    ...direct,
    ...StyleSheet.flatten(style),
  } as ImageStyle;
  return (
    <Svg aria-hidden viewBox="0 0 24 24" fill={fill ?? tintColor ?? themeColor} style={[styles.icon, box]}>
      {glyphs[name].map(({ shape, ...attributes }, key) =>
        createElement(shapes[shape as keyof typeof shapes] as ComponentType, { key, ...attributes }),
      )}
    </Svg>
  );
});

/** Makes the icon function of a glyph, for controls that take one. */
export function glyph(name: GlyphName) {
  return (style?: IconStyle) => <Icon {...style} name={name} />;
}

const styles = StyleSheet.create({ icon: { flexShrink: 0 } });
