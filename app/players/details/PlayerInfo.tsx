/*
 * Lists the facts of a card as rows of picture and text, each with an optional press action. The
 * top row depends on the owner: a card with one shows the owner, and a card without one shows its
 * price or, if it can't be traded, a challenge icon. Names come from the details sent with the
 * player or from the nation table, with a fallback text where they are missing, so a row keeps its
 * place.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { PlayerList, PlayerVersionDetails } from '../../api/generated/playerFragments';
import {
  regularCardImageSource,
  remoteClubsIcon,
  remoteLeaguesIcon,
  remoteNationsIcon,
} from '../../cards/cardSources';
import { avatarPlaceholderThumb } from '../../core/media/images';
import { radius, space } from '../../core/theme/metrics';
import { isHeroCard, nationById, playerPrice } from '../../game/tables';
import { priceFormat } from '../../i18n/numbers';
import { tr } from '../../i18n/tr';
import { PlayerAttribute } from '../../social/people/PlayerAttribute';
import { CoinsIcon, platformIcon, SBCIcon, Text } from '../../ui';

/**
 * Without an `avatarPath`, or with an empty one, the placeholder picture is shown.
 */
interface Owner {
  id: string;
  username: string;
  avatarPath?: string;
}

/** A fact without an action takes no taps. */
export interface PlayerInfoActions {
  onLeaguePress?(leagueId: string): void;
  /**
   * The club's action also gets the league, because a search for a club is made with both ids.
   */
  onClubPress?(clubId: string, leagueId: string): void;
  onNationPress?(nationId: string): void;
  onVersionPress?(version: PlayerVersionDetails): void;
  onOwnerPress?(owner: Owner): void;
}

interface Props extends PlayerInfoActions {
  /**
   * The list type's own `owner` is replaced by the smaller shape used here, so a caller needs to
   * supply no more than id, name and picture. Null leads to the price row.
   */
  player: Omit<PlayerList, 'owner'> & { owner: Owner | null };
  platform: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The test for untradeable cards comes first, so no price is looked up for them. The icon helpers
 * are plain functions that take a style; `platformIcon` first takes the platform and returns such
 * a function.
 */
function Price({ player, platform }: Pick<Props, 'player' | 'platform'>) {
  if (player.untradeable) return <View style={styles.price}>{SBCIcon(styles.challenge)}</View>;
  return (
    <View style={styles.price}>
      {platformIcon(platform)(styles.platform)}
      <Text category="s1" status="control">
        {priceFormat(playerPrice(player, platform))}
      </Text>
      {CoinsIcon(styles.coins)}
    </View>
  );
}

/** Price or owner, league, club, nation and rarity of a card, in white on a dark panel. */
export function PlayerInfo({ player, platform, style, ...actions }: Props) {
  // The league id falls back with `||`, so an empty string also becomes '0' before the icon is
  // looked up, while its press action still gets the original id. League and club names fall back
  // to 'N/A', the nation's to a single space, which keeps a line of text in the row. Hero cards
  // have no club row at all.
  const { owner, league, club, nation, season, playerVersion } = player;
  // Each action is wrapped only if it was given. An undefined one reaches the row as undefined,
  // which is how the row knows that it can't be pressed.
  const { onOwnerPress, onLeaguePress, onClubPress, onNationPress, onVersionPress } = actions;
  return (
    <View style={[styles.panel, style]}>
      {owner ? (
        <PlayerAttribute
          title="owner"
          rounded
          image={owner.avatarPath ? { uri: owner.avatarPath } : avatarPlaceholderThumb.imageSource}
          text={owner.username}
          onPress={onOwnerPress && (() => onOwnerPress(owner))}
        />
      ) : (
        <Price player={player} platform={platform} />
      )}
      <PlayerAttribute
        title={tr('screens.editor.leagueTitle')}
        image={remoteLeaguesIcon(league || '0', season).imageSource}
        text={player.leagueDetails?.name ?? 'N/A'}
        onPress={onLeaguePress && (() => onLeaguePress(league))}
      />
      {!isHeroCard(player) && (
        <PlayerAttribute
          title={tr('screens.editor.clubTitle')}
          image={remoteClubsIcon(club, season).imageSource}
          text={player.clubDetails?.name ?? 'N/A'}
          onPress={onClubPress && (() => onClubPress(club, league))}
        />
      )}
      <PlayerAttribute
        title={tr('screens.editor.nationTitle')}
        image={remoteNationsIcon(nation, '24').imageSource}
        text={nationById(nation)?.country_name ?? ' '}
        onPress={onNationPress && (() => onNationPress(nation))}
      />
      <PlayerAttribute
        title={tr('screens.contentCreator.player.rarity')}
        image={regularCardImageSource(playerVersion, true)}
        text={playerVersion.name}
        onPress={onVersionPress && (() => onVersionPress(playerVersion))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: space(2),
    paddingTop: 10,
    paddingBottom: 2,
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  price: { flexDirection: 'row', alignItems: 'center', gap: 5, marginBottom: space(3) },
  challenge: { width: 30, height: 30 },
  platform: { width: 20, height: 20, tintColor: 'white' },
  coins: { width: 12, height: 12 },
});
