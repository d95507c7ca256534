import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Picture, type PictureProps } from '../../platform/pictures/Picture';
import { pictureName } from '../../platform/pictures/pictureName';
import { CardShape } from '../../ui/placeholders/CardShape';
import { useSizedSource } from '../largePictures';

interface Props {
  source: PictureProps['source'];
  /** Shown until the picture first appears. Without it, the texts would be unreadable on some screens. */
  placeholderColor: string | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Pictures that were already shown need no background colour, so a fast list draws none. */
const shownBefore = new Set<unknown>();

export function CachedImageBackground({ source, placeholderColor, style, children }: Props) {
  const sized = useSizedSource(source);
  const name = pictureName(sized);
  const [shown, setShown] = useState<typeof name>();
  // A large copy is made to be captured, and the background colour must not be in the capture.
  const isNew = sized === source && name !== shown && !shownBefore.has(name);

  function onShown() {
    shownBefore.add(name);
    setShown(name);
  }

  return (
    <View style={style}>
      {isNew && placeholderColor !== undefined && (
        <CardShape fill={placeholderColor} style={styles.placeholder} />
      )}
      <Picture
        source={sized}
        fit="contain"
        style={StyleSheet.absoluteFill}
        onShown={isNew ? onShown : undefined}
      />
      {children}
    </View>
  );
}

// Inside the outline of every season's art, or it would show around art that is fading in.
const styles = StyleSheet.create({
  placeholder: { position: 'absolute', top: '8.5%', left: '7.5%', width: '85%', height: '86.5%' },
});
