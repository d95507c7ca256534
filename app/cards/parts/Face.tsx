import { StyleSheet } from 'react-native';

import type { Size } from '../../core/geometry';
import { facePlaceholder } from '../../core/media/images';
import { CardOption } from '../../game/enums';
import { Picture } from '../../platform/pictures/Picture';
import { SILHOUETTE } from '../cardColors';
import type { EmptyFlags, FaceOptions, OnCardPress } from '../cardInputs';
import type { FacePlacement } from '../facePlacement';
import { useSizedSource } from '../largePictures';
import { partAction, Touchable } from './Touchable';

export interface FaceProps extends Omit<FaceOptions, 'onSetImageSize'>, Pick<EmptyFlags, 'emptyAvatar'> {
  avatar: string | null | undefined;
  onPress?: OnCardPress;
}

interface Props extends FaceProps {
  placement: FacePlacement;
  onLoad?: (size: Size) => void;
}

/** A face picture in a given place, or the placeholder when there is none. */
export function Face({ avatar, placement, emptyAvatar, blur, flip, avatarEditMode, onPress, onLoad }: Props) {
  const source = useSizedSource({ uri: avatar });
  const takesTaps = partAction(onPress, CardOption.Image) && !(avatar && avatarEditMode);
  const place = takesTaps ? StyleSheet.absoluteFill : placement;
  const picture = avatar ? (
    <Picture
      source={source}
      fit="contain"
      tintColor={blur ? SILHOUETTE : undefined}
      style={[place, flip && styles.mirrored, emptyAvatar && styles.empty]}
      onLoad={onLoad}
    />
  ) : (
    <Picture source={facePlaceholder.imageSource} fit="contain" style={place} />
  );
  if (!takesTaps) return picture;
  return (
    <Touchable option={CardOption.Image} onPress={onPress} style={placement}>
      {picture}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleX: -1 }] },
  // Not removed, since it still takes taps.
  empty: { opacity: 0 },
});
