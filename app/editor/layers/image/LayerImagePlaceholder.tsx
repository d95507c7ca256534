import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import type { Size } from '../../../core/geometry';
import { useTheme } from '../../../core/theme/ThemeContext';
import { tr } from '../../../i18n/tr';
import { NotCaptured } from '../../../platform/media/NotCaptured';
import { Spinner } from '../../../platform/views/Spinner';
import { Icon } from '../../../ui';
import type { ImageSource } from '../../model/imageSources';
import { pictureState } from './layerPictures';

interface LayerImagePlaceholderProps {
  size: Size;
  /** The source that `CanvasImage` draws for this layer. */
  imageSource: ImageSource;
  /** The picture is being edited, for example cut out. */
  loading?: boolean;
}

/** The size of the system's large spinner. iOS accepts no size in points, so the spinner is scaled. */
const SPINNER_SIZE = 36;

/** Covers a layer while its picture is loading or being edited, and if it can't be loaded. */
export const LayerImagePlaceholder = observer(function LayerImagePlaceholder({
  size,
  imageSource,
  loading,
}: LayerImagePlaceholderProps) {
  const color = useTheme()['text-control-color'];
  const state = loading ? 'loading' : pictureState(imageSource);
  if (state === 'shown') return null;
  const mark = Math.min(size.width, size.height) / 3;
  return (
    <NotCaptured style={styles.overlay}>
      {state === 'loading' ? (
        <View style={{ transform: [{ scale: size.width / 10 / SPINNER_SIZE }] }}>
          <Spinner size="large" color={color} />
        </View>
      ) : (
        <View accessible role="img" aria-label={tr('errors.pictureMissing')}>
          <Icon name="alert-circle-outline" width={mark} height={mark} tintColor={color} />
        </View>
      )}
    </NotCaptured>
  );
});

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000AF',
  },
});
