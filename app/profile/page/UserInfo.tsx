import { StyleSheet, View } from 'react-native';

import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { PlayerAttribute, type PlayerAttributeProps } from '../../social/people/PlayerAttribute';
import { Wl } from '../../social/people/Wl';
import { CurrentUserCopilot } from '../../tours/tours';
import { type InfoTile, infoTiles } from './infoTiles';
import type { ProfileActions, ProfileUser } from './profileActions';
import { profileTour } from './profileTour';

export function UserInfo({ user, actions }: { user: ProfileUser; actions: ProfileActions }) {
  const me = user.currentUser;
  const extras: Partial<Record<InfoTile['key'], Partial<PlayerAttributeProps>>> = {
    rank: {
      image: (style) => <Wl rank={user.inAppRank} size={18} additionalStyle={style} />,
      onPress: actions.onRankPress,
      context: profileTour(me).getContext('InAppRank'),
    },
    record: { onPress: actions.onRecordPress },
    ...(me && {
      club: {
        onPress: actions.selectClub,
        context: CurrentUserCopilot.getInstance().getContext('ClubNation'),
      },
      nation: { onPress: actions.selectNation },
    }),
  };

  return (
    <View style={styles.box}>
      {infoTiles(user, rootStore.currentSeason.id).map(({ key, ...tile }) => (
        <PlayerAttribute key={key} {...tile} {...extras[key]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    margin: 14,
    padding: space(2),
    paddingBottom: 0,
    borderRadius: 9,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
