import { Dimensions, StyleSheet, View } from 'react-native';

import { tr } from '../../../i18n/tr';
import { dialogs } from '../../../platform/dialogs/dialogs';
import { Avatar } from '../../../social/people/Avatar';
import { Button, CameraIconFill } from '../../../ui';
import { ProfileBackdrop } from '../../ProfileBackdrop';

const { width } = Dimensions.get('window');
const avatarSide = width / 2;

/** The sizes in which the pictures are shown here, and to which they are cropped. */
export const pictureSizes = {
  avatarPath: { width: avatarSide, height: avatarSide },
  backgroundPath: { width, height: avatarSide + 60 },
};

interface Props {
  avatarPath: string;
  backgroundPath: string;
  disabled: boolean;
  onAvatarChange(): void;
  onBackgroundChange(): void;
  onBackgroundDelete(): void;
}

/** The avatar on its background, each with a button that changes it. */
export function ProfilePictures({ avatarPath, backgroundPath, disabled, ...on }: Props) {
  function askAboutBackground() {
    const options = [tr('common.changeOption'), tr('common.emptyOption'), tr('common.cancel')];
    dialogs.actionSheet({ options, destructiveButtonIndex: 1, cancelButtonIndex: 2 }, (index) => {
      if (index === 0) on.onBackgroundChange();
      if (index === 1) on.onBackgroundDelete();
    });
  }

  return (
    <ProfileBackdrop avatarPath={avatarPath} backgroundPath={backgroundPath} style={styles.header}>
      <View>
        <Avatar path={avatarPath} size={avatarSide} />
        <Button
          size="large"
          icon={CameraIconFill}
          aria-label={tr('screens.editProfile.selectAvatar')}
          disabled={disabled}
          onPress={on.onAvatarChange}
          style={styles.camera}
        />
      </View>
      <Button size="tiny" status="basic" disabled={disabled} onPress={askAboutBackground} style={styles.edit}>
        {tr('screens.profile.changeBackground')}
      </Button>
    </ProfileBackdrop>
  );
}

const styles = StyleSheet.create({
  header: { height: pictureSizes.backgroundPath.height, alignItems: 'center', justifyContent: 'center' },
  camera: { position: 'absolute', top: avatarSide * 0.7, right: 0, borderRadius: 24 },
  edit: { position: 'absolute', top: 7, right: 7 },
});
