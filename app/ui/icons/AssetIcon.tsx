/*
 * Turns picture sources into icons of 24 by 24 points, either directly from an `IconSource` or as
 * functions that take a style later, which is the form that controls can call.
 */
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { Picture, type PictureSource } from '../../platform/pictures/Picture';

export interface IconSource {
  imageSource: PictureSource;
}

/**
 * `assetIcon` calls this as a plain function, so a hook added here would run inside whichever
 * component calls the icon.
 */
export function AssetIcon(icon: IconSource, style?: StyleProp<ImageStyle>) {
  return <Picture source={icon.imageSource} style={[styles.icon, style]} />;
}

export function assetIcon(imageSource: PictureSource) {
  return (style?: StyleProp<ImageStyle>) => AssetIcon({ imageSource }, style);
}

export function containedIcon(source: PictureSource) {
  return (style?: StyleProp<ImageStyle>) => (
    <Picture source={source} fit="contain" style={[styles.icon, style]} />
  );
}

/**
 * The caller's style comes after this one in the arrays, so its width and height win.
 */
const styles = StyleSheet.create({ icon: { width: 24, height: 24 } });
