/*
 * Lays out the small parts that show people: rank badges, avatars with awards, attributes and user
 * rows. The samples are constants used by more than one story, so a change to a list shows in
 * several places. Only the rows keep state, and each remembers for itself whether its user is
 * followed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { avatarPlaceholderThumb } from '../../app/core/media/images';
import { space } from '../../app/core/theme/metrics';
import { ProfilesViewMode } from '../../app/game/enums';
import { Avatar } from '../../app/social/people/Avatar';
import { PlayerAttribute } from '../../app/social/people/PlayerAttribute';
import { ProfileRow } from '../../app/social/people/ProfileRow';
import { placeColor } from '../../app/social/people/standings';
import type { ListedUser } from '../../app/social/people/StandingValue';
import { Wl } from '../../app/social/people/Wl';
import { award, marta } from '../mock/records';
import { Frame, Story } from '../Story';

const everything = [award('monthUser', { rank: 1 }), award('weekUser', { rank: 1 }), award('monthPost')];
/**
 * From no awards to all three: 0, 1, 2, 2 and 3 badges. The order is fixed, which lets the index
 * serve as the key.
 */
const collections = [
  [],
  [award('monthUser', { rank: 2 })],
  [award('monthUser', { rank: 3 }), award('weekUser', { rank: 2 })],
  [award('weekUser', { rank: 3 }), award('dayPost')],
  everything,
];
/**
 * Each rank is also the React key, so none may occur twice. The same list is drawn at both sizes.
 */
const ranks = [1, 42, 100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112];

export function PeoplePage() {
  // The three attributes give their picture in three ways: a function that receives the style, an
  // image source and an icon name.
  return (
    <>
      <Story title="Rank badges" row>
        {ranks.map((rank) => (
          <Wl key={rank} rank={rank} size={90} />
        ))}
      </Story>
      <Story title="Small rank badges" row>
        {ranks.map((rank) => (
          <Wl key={rank} rank={rank} size={45} />
        ))}
      </Story>
      <Story title="Avatars with awards" row>
        {collections.map((badges, index) => (
          <Avatar key={index} path="" size={40} badges={badges} containerStyle={styles.small} />
        ))}
        <Avatar path="" size={194} badges={everything} containerStyle={styles.large} />
      </Story>
      <Story title="Attributes" row>
        <PlayerAttribute
          dynamicMode
          title="Rank"
          text="Gold 2"
          image={(style) => <Wl rank={105} size={18} additionalStyle={style} />}
        />
        <PlayerAttribute
          dynamicMode
          title="Owner"
          text="marta"
          image={avatarPlaceholderThumb.imageSource}
          rounded
        />
        <PlayerAttribute
          dynamicMode
          title="Club"
          text="Select a club"
          iconName="plus-circle-outline"
          onPress={() => {}}
        />
      </Story>
      <Story title="User rows">
        <Frame>
          <Row />
          <Row user={{ name: null, currentUser: true }} />
          <Row mode={ProfilesViewMode.AllTime} user={{ activeBadges: everything }} />
          <Row mode={ProfilesViewMode.Weekly} user={{ name: 'Maximiliana Wolkenstein-Albuquerque' }} />
        </Frame>
      </Story>
    </>
  );
}

/**
 * A user row over marta's record. `user` replaces some of its fields, but the row's own
 * `meFollowingUser` comes last, so each row starts as not followed, whatever the record or `user`
 * says.
 */
function Row({ user, mode }: { user?: Partial<ListedUser>; mode?: ProfilesViewMode }) {
  const [meFollowingUser, setFollowing] = useState(false);
  return (
    <ProfileRow
      user={{ ...marta, ...user, meFollowingUser }}
      mode={mode}
      placeColor={placeColor(0, mode)}
      onPress={() => {}}
      onFollow={() => setFollowing(!meFollowingUser)}
    />
  );
}

const styles = StyleSheet.create({
  small: { marginHorizontal: space(1) },
  large: { margin: space(8) },
});
