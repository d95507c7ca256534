import { StyleSheet, View } from 'react-native';

import type { PlayerDetails } from '../../api/generated/playerFragments';
import { space } from '../../core/theme/metrics';
import { AddComment } from '../../social/comments/AddComment';
import { PlayerDetailsCopilotScreen } from '../../tours/tours';
import { LikedSocialBar, type LikedSocialBarProps } from '../LikedSocialBar';
import { PlayerPriceChart } from '../priceChart/PlayerPriceChart';
import { type TraitRows, Traits } from '../stats/Traits';

export type SocialActions = Omit<LikedSocialBarProps, 'item'>;

interface Props extends SocialActions {
  player: PlayerDetails;
  onAddCommentPress(smile: string | undefined, y: number): void;
}

const traitRows: TraitRows = [
  ['skills', 'weakFoot', 'foot'],
  ['defWr', 'attWr', 'added'],
  ['height', 'weight', 'totalStats'],
];

/** The info tab: likes and comments, the price chart and the traits. */
export function PlayerCommon({ player, onAddCommentPress, ...actions }: Props) {
  const tour = PlayerDetailsCopilotScreen.getInstance();
  return (
    <View style={styles.page}>
      <LikedSocialBar
        {...actions}
        item={player}
        shareEnabled
        sendEnabled
        shareContext={tour.getContext('SharePlayerToSocialMediaButton')}
        sendContext={tour.getContext('SendPlayerToKoviraUserButton')}
        playerPostsContext={tour.getContext('PlayerPostsButton')}
      />
      <AddComment onPress={onAddCommentPress} />
      <View style={styles.panels}>
        {!player.untradeable && <PlayerPriceChart playerId={player.id} season={player.season} />}
        <Traits player={player} rows={traitRows} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: space(2) },
  panels: { gap: 10, paddingTop: 20, paddingBottom: 10 },
});
