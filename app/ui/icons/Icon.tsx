import { type ComponentType, createElement, memo, type ReactElement } from 'react';
import { type ColorValue, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { useTheme } from '../../core/theme/ThemeContext';
import glyphs from './glyphs.json';

/** To add an Eva icon: `npm run art:glyphs -- bell-outline`. */
export type GlyphName = keyof typeof glyphs;

/** The size, tint and margins of an icon, given directly or under `style`. */
export interface IconStyle extends ImageStyle {
  fill?: ColorValue;
  style?: StyleProp<ImageStyle>;
}

/** Renders an icon with the size and tint that the control around it needs. */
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

/** Creates the `IconRenderer` of a glyph. */
export function glyph(name: GlyphName) {
  return (style?: IconStyle) => <Icon {...style} name={name} />;
}

const styles = StyleSheet.create({ icon: { flexShrink: 0 } });
