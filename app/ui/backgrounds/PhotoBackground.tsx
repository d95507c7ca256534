import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewProps } from 'react-native';

import { ColorMatrixPicture } from '../../platform/pictures/ColorMatrixPicture';
import { Picture, type PictureProps } from '../../platform/pictures/Picture';

interface Props extends Pick<ViewProps, 'style' | 'children' | 'onLayout'> {
  source: PictureProps['source'];
  resizeMode?: PictureProps['fit'];
  imageStyle?: StyleProp<ImageStyle>;
  /** Shows the photo without toning or darkening it. */
  disableFilter?: boolean;
}

const grey = [0.2126, 0.7152, 0.0722];
const warmth = [1.06, 1.01, 0.93];
const sameAlpha = [0, 0, 0, 1, 0];
const greyThenWarm = [
  ...warmth.flatMap((gain) => [...grey.map((share) => share * gain), 0, 0]),
  ...sameAlpha,
];

/** A photo as a dim, warm grey backdrop behind its children. */
export function PhotoBackground({
  source,
  resizeMode = 'contain',
  imageStyle = styles.photo,
  disableFilter,
  style,
  onLayout,
  children,
}: Props) {
  return (
    <View style={[style, styles.background]} onLayout={onLayout}>
      {disableFilter ? (
        <Picture source={source} fit={resizeMode} style={imageStyle} />
      ) : (
        <>
          <ColorMatrixPicture source={source} fit={resizeMode} matrix={greyThenWarm} style={imageStyle} />
          <View style={[StyleSheet.absoluteFill, styles.veil]} />
        </>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  background: { backgroundColor: 'black', overflow: 'hidden' },
  photo: { position: 'absolute', top: 0, bottom: 0, left: 30, right: -30 },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
