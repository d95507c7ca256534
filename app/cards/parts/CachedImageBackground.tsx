import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Picture, type PictureProps } from '../../platform/pictures/Picture';
import { pictureName } from '../../platform/pictures/pictureName';
import { CardShape } from '../../ui/placeholders/CardShape';
import { useSizedSource } from '../largePictures';

interface Props {
  source: PictureProps['source'];
  /** Stands there until the picture is shown, for the first time: texts made for it can't be read on every screen. */
  ground: string | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** These need no ground any more, so that a list at speed draws none. */
const shownBefore = new Set<unknown>();

export function CachedImageBackground({ source, ground, style, children }: Props) {
  const sized = useSizedSource(source);
  const name = pictureName(sized);
  const [shown, setShown] = useState<typeof name>();
  // A large copy is there to be captured, and must not be caught with its ground.
  const isNew = sized === source && name !== shown && !shownBefore.has(name);

  function onShown() {
    shownBefore.add(name);
    setShown(name);
  }

  return (
    <View style={style}>
      {isNew && ground !== undefined && <CardShape fill={ground} style={styles.ground} />}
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

// Within the outline of all seasons, or it would be seen behind an art that is just fading in.
const styles = StyleSheet.create({
  ground: { position: 'absolute', top: '8.5%', left: '7.5%', width: '85%', height: '86.5%' },
});
