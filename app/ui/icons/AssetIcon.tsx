import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { RemoteImage } from '../../core/images';
import { addresses } from '../../platform/backend/addresses';
import { Picture, type PictureSource } from '../../platform/views/Picture';

export interface IconSource {
  imageSource: PictureSource;
}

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

/** The small picture of a card design. */
export function tinyCardIcon(key: string, season?: string | null): RemoteImage {
  return new RemoteImage(`${addresses.pictures}/cards/${season ?? '23'}/tiny/${encodeURIComponent(key)}.png`);
}

const styles = StyleSheet.create({ icon: { width: 24, height: 24 } });
