import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import type { ProfilesViewMode } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { Text, Touchable } from '../../ui';
import { type CopilotContext, Step } from '../../ui/Step';
import { Avatar } from './Avatar';
import { RowButton, RowButtonSpace } from './RowButton';
import { type ListedUser, StandingValue } from './StandingValue';

const ProfileListItem_HEIGHT = 53;

interface Props {
  user: ListedUser;
  onPress: (user: ListedUser) => void;
  /** Without it, the row has no standing and no follow button. */
  onFollow?: (user: ListedUser) => void;
  mode?: ProfilesViewMode;
  /** The colour that marks the row's corner. */
  placeColor?: string;
  avatarStep?: CopilotContext;
}

/** Re-renders only when its own record changes, if the handlers are stable. */
export const ProfileRow = memo(function ProfileRow(props: Props) {
  const { user, onPress, onFollow, mode, placeColor, avatarStep } = props;
  return (
    <PersonRow user={user} badges={user.activeBadges} avatarStep={avatarStep} onPress={() => onPress(user)}>
      {placeColor && <View style={[styles.corner, { borderBottomColor: placeColor }]} />}
      {onFollow && mode !== undefined && <StandingValue user={user} mode={mode} />}
      {onFollow && <FollowButton user={user} onPress={() => onFollow(user)} />}
    </PersonRow>
  );
});

interface PersonRowProps {
  user: Pick<ListedUser, 'username' | 'name' | 'avatarPath'>;
  badges?: ListedUser['activeBadges'];
  avatarStep?: CopilotContext;
  /** Without it, the photo and the names are not a button. */
  onPress?: () => void;
  /** Shown at the end of the row. */
  children?: ReactNode;
}

/** A user's photo and names in a row of `ProfileListItem_HEIGHT`. */
export function PersonRow({ user, badges, avatarStep, onPress, children }: PersonRowProps) {
  const Person = onPress ? Touchable : View;
  return (
    <View role="group" aria-label={user.username} style={styles.row}>
      <Person {...(onPress && { onPress })} style={styles.person}>
        <Step context={avatarStep}>
          <Avatar path={user.avatarPath} size={40} badges={badges} />
        </Step>
        <View style={styles.names}>
          {!!user.name && (
            <Text category="s2" appearance="hint" numberOfLines={1}>
              {user.name}
            </Text>
          )}
          <Text category="c1" numberOfLines={1}>
            {user.username}
          </Text>
        </View>
      </Person>
      {children}
    </View>
  );
}

function FollowButton({ user, onPress }: { user: ListedUser; onPress: () => void }) {
  if (user.currentUser) return <RowButtonSpace />;
  return (
    <RowButton appearance={user.meFollowingUser ? 'outline' : 'filled'} onPress={onPress}>
      {tr(user.meFollowingUser ? 'screens.search.unfollow' : 'screens.search.follow')}
    </RowButton>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: ProfileListItem_HEIGHT, paddingRight: space(4) },
  corner: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    borderBottomWidth: 12,
    borderRightWidth: 12,
    borderRightColor: 'transparent',
  },
  person: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingLeft: space(4),
    outlineOffset: -2,
  },
  names: { flex: 1 },
});
