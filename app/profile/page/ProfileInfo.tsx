import { useWindowDimensions, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Avatar } from '../../social/people/Avatar';
import { wornBadges } from '../../social/people/trophies';
import { LinkedText } from '../../social/posts/LinkedText';
import { useTextLinks } from '../../social/posts/useTextLinks';
import { Button, CameraIconFill, Step, Text } from '../../ui';
import { ProfileBackdrop } from '../ProfileBackdrop';
import type { ProfileActions, ProfileUser } from './profileActions';
import { ProfileSocials } from './ProfileSocials';
import { profileTour } from './profileTour';
import { UserInfo } from './UserInfo';

/** The top of a profile: photo and facts on a backdrop, counters, name and bio. */
export function ProfileInfo({ user, actions }: { user: ProfileUser; actions: ProfileActions }) {
  const styles = useStyles();
  const links = useTextLinks();
  const side = 0.6 * useWindowDimensions().width;
  const { currentUser: me, avatarPath, backgroundPath, name, bio } = user;
  // The bottom of a wreath extends below the photo, and the backdrop would cut it off.
  const marginBottom = wornBadges(user.activeBadges).month ? side / 12 : 0;

  return (
    <>
      <ProfileBackdrop avatarPath={avatarPath} backgroundPath={backgroundPath} style={styles.stage}>
        <View style={[styles.portrait, { width: side, height: side, marginBottom }]}>
          <Step context={profileTour(me).getContext('Avatar')}>
            <Avatar path={avatarPath} badges={user.activeBadges} size={0.9 * side} />
          </Step>
          {me && !avatarPath && (
            <Button
              aria-label={tr('screens.profile.addAvatar')}
              size="small"
              icon={CameraIconFill}
              iconStyle={{ width: 20, height: 20 }}
              onPress={actions.editAvatar}
              style={styles.camera}
            />
          )}
        </View>
        <UserInfo user={user} actions={actions} />
      </ProfileBackdrop>
      <ProfileSocials user={user} actions={actions} />
      <View style={styles.words}>
        {!!name && <Text category="h6">{name}</Text>}
        {!!bio && <LinkedText {...links}>{bio}</LinkedText>}
      </View>
    </>
  );
}

const useStyles = makeStyles((theme) => ({
  stage: { flexDirection: 'row', alignItems: 'center' },
  portrait: { alignItems: 'center', justifyContent: 'center' },
  camera: {
    position: 'absolute',
    top: 65,
    right: 0,
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: theme['text-control-color'],
  },
  words: { gap: 2, paddingHorizontal: space(4) },
}));
