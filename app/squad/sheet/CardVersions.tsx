import { useQuery } from '@apollo/client/react';
import { StyleSheet, View } from 'react-native';

import { PLAYER_VERSIONS_BY_ID_QUERY } from '../../api/documents/players';
import type { PlayerList } from '../../api/generated/playerFragments';
import { Spinner } from '../../platform/views/Spinner';
import { CardIcon } from '../../players/details/CardIcon';

interface Props {
  playerId: string;
  season: string;
  onPress(version: PlayerList): void;
}

/** All cards of one footballer in a season. */
export function CardVersions({ playerId, season, onPress }: Props) {
  const { data, loading } = useQuery(PLAYER_VERSIONS_BY_ID_QUERY, { variables: { playerId, season } });
  return (
    <View style={styles.row}>
      {loading && !data && <Spinner color="white" />}
      {data?.players.map((player) => (
        <CardIcon
          key={player.id}
          value={player.rating}
          version={player.playerVersion}
          selected={player.id === playerId}
          onPress={() => onPress(player)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as an icon from the start, or the sheet would jump when the icons load.
  row: {
    minHeight: 50,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
