/*
 * Shows the signed-in user's account page and starts the actions on it. Name, email and account
 * type come from the observed `auth` store, while the avatar comes from a query of its own. Edits
 * pass a permission check before they navigate, and deletion goes through a confirmation dialog.
 * Signing out and deleting both handle their own failures, so the rows can use them as plain press
 * handlers.
 */
import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { ScrollView, View } from 'react-native';

import { AuthService } from '../accounts/AuthService';
import { actionWithPermissionCheck } from '../accounts/permissions';
import { sendVerificationEmail } from '../accounts/verificationEmail';
import { CURRENT_USER_QUERY } from '../api/documents/users';
import { showError } from '../core/errors/flashMessages';
import { logCatch, logError } from '../core/errors/logError';
import { avatarPlaceholder } from '../core/images';
import { navigate } from '../core/navigation/navigate';
import { ProfileNavigatorNodes } from '../core/navigation/routes';
import { rootStore } from '../core/rootStore';
import { radius, space } from '../core/theme/metrics';
import { makeStyles, useTheme } from '../core/theme/ThemeContext';
import { tr } from '../i18n/tr';
import { Button, glyph, Icon, ListItem, Picture, Text } from '../ui';
import { confirmAlert } from '../ui/dialogs/alerts';

/**
 * A failure is only logged, without a message to the user.
 */
const signOut = () => AuthService.getInstance().signOut().catch(logCatch('Log out'));

/**
 * Handles its own errors, because it is handed to the dialog as a callback. A failure is logged
 * and the user is asked to try again.
 */
async function deleteAccount() {
  try {
    // The `await` is needed for the catch: a promise that was merely returned would reject outside
    // this block.
    await AuthService.getInstance().deleteAccount();
  } catch (error) {
    logError('Delete account', error);
    showError(tr('error'), tr('errors.tryAgain'));
  }
}

/**
 * Passes deleteAccount on without calling it, so opening the dialog deletes nothing by itself.
 */
const confirmDeletion = () =>
  confirmAlert(
    tr('screens.profile.settings.deleteAccountWarningTitle'),
    tr('screens.squads.delete.confirm'),
    deleteAccount,
    tr('screens.profile.settings.deleteAccountWarning'),
  );

/** Who is signed in, and what he can do with his account. Posts, squads and ranks are not shown yet. */
export const CurrentUserProfile = observer(function CurrentUserProfile() {
  const navigation = useNavigation();
  const theme = useTheme();
  const styles = useStyles();
  // Taking `auth` out here keeps the page reactive, since its fields are read further down during
  // the observed render.
  const { auth } = rootStore;
  // A cached avatar appears at once and is refreshed from the network. Until there is an answer,
  // or if the query fails without cached data, the path is undefined and the placeholder is shown.
  const avatar = useQuery(CURRENT_USER_QUERY, { fetchPolicy: 'cache-and-network' }).data?.user?.avatarPath;
  const chevron = (
    <Icon name="chevron-right-outline" width={20} height={20} tintColor={theme['text-hint-color']} />
  );
  // Called during render with a route, it returns the press handler. The permission check
  // therefore runs on the press, and navigation is left to the callback given to it.
  const edit = (route: 'editUsername' | 'editEmail') => () =>
    actionWithPermissionCheck('profile', () => navigate(navigation, route));

  // A layout effect sets the title before the screen is painted, so no other title flashes up
  // first.
  useLayoutEffect(() => navigation.setOptions({ title: tr('screens.profile.title') }), [navigation]);

  // Anonymous users get the sign-up button and unverified ones the row that resends the email;
  // other account types see neither. The email row depends on `hasEmail` alone.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.person}>
        <Picture source={avatar ? { uri: avatar } : avatarPlaceholder.imageSource} style={styles.avatar} />
        <Text role="heading" category="h5" numberOfLines={1}>
          {auth.username}
        </Text>
      </View>

      {auth.userType === 'anon' && (
        <Button size="large" onPress={auth.gotoLogin}>
          {tr('screens.signUp.create')}
        </Button>
      )}
      {auth.userType === 'unverified' && (
        <View style={styles.group}>
          <ListItem
            title={tr('verification.verifyTitle')}
            description={tr('verification.resendVerificationEmail')}
            icon={glyph('alert-circle-outline')}
            status="warning"
            onPress={sendVerificationEmail}
          />
        </View>
      )}

      <View style={styles.group}>
        <ListItem
          title={tr('screens.setUsername.username')}
          description={auth.username}
          icon={glyph('person-outline')}
          accessory={chevron}
          onPress={edit(ProfileNavigatorNodes.EditUsername)}
        />
        {auth.hasEmail && (
          <ListItem
            title={tr('screens.signUp.email')}
            description={auth.email}
            icon={glyph('email-outline')}
            accessory={chevron}
            onPress={edit(ProfileNavigatorNodes.EditEmail)}
          />
        )}
      </View>

      <View style={styles.group}>
        <ListItem
          title={tr('screens.profile.settings.logout')}
          icon={glyph('log-out-outline')}
          onPress={signOut}
        />
        <ListItem
          title={tr('screens.profile.settings.deleteAccount')}
          icon={glyph('trash-2-outline')}
          status="danger"
          onPress={confirmDeletion}
        />
      </View>

      <Text category="p2" appearance="hint" style={styles.version}>
        {auth.version}
      </Text>
    </ScrollView>
  );
});

/**
 * The avatar's radius is half its side of 80, which makes it a circle. Groups hide their overflow
 * so that the rows are clipped to the rounded corners.
 */
const useStyles = makeStyles((theme) => ({
  page: { gap: space(3), padding: space(4), paddingTop: space(1) },
  person: { alignItems: 'center', gap: space(2), marginBottom: space(1) },
  avatar: { width: 80, height: 80, borderRadius: 40 },
  group: {
    borderRadius: radius.large,
    overflow: 'hidden',
    backgroundColor: theme['background-basic-color-2'],
  },
  version: { textAlign: 'center' },
}));
