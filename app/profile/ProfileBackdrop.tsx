/*
 * Chooses the picture behind a profile and passes the remaining view props on to PhotoBackground.
 */
import { StyleSheet, type ViewProps } from 'react-native';

import { RemoteImage } from '../core/media/RemoteImage';
import { PhotoBackground } from '../ui';

interface Props extends Pick<ViewProps, 'style' | 'children'> {
  avatarPath: string;
  backgroundPath: string;
}

/** The user's own background picture, or else their avatar, greyed and darkened. */
export function ProfileBackdrop({ avatarPath, backgroundPath, ...view }: Props) {
  // Uses `||` because an empty path counts as no picture too. If both are empty, there is no
  // source.
  const path = backgroundPath || avatarPath;
  return (
    <PhotoBackground
      {...view}
      source={path ? new RemoteImage(path).imageSource : undefined}
      resizeMode="cover"
      disableFilter={!!backgroundPath}
      imageStyle={StyleSheet.absoluteFill}
    />
  );
}
