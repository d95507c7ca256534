/*
 * Draws the card beside its facts, with a row of icons below for switching between versions. The
 * same optional actions serve both the card's press areas and the fact panel, so a fact that can't
 * be pressed in one can't be pressed in the other. It holds no state: a pressed version icon
 * reports its id, and the selection follows when the caller passes another `player`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { PlayerDetails } from '../../api/generated/playerFragments';
import { DEFAULT_CARD_SIZE } from '../../cards/cardGeometry';
import { RegularCard } from '../../cards/RegularCard';
import { space } from '../../core/theme/metrics';
import { CardOption } from '../../game/enums';
import type { ChemistryBonus } from '../../game/tables';
import { Logo, PhotoBackground } from '../../ui';
import { CardIcon } from './CardIcon';
import { PlayerInfo, type PlayerInfoActions } from './PlayerInfo';

export interface HeaderActions extends PlayerInfoActions {
  /**
   * Declared here and not with the panel's actions, because the position is pressed on the card
   * itself.
   */
  onPositionPress?(position: string): void;
  onChangeVersion(id: string): void;
}

interface Props extends HeaderActions {
  player: PlayerDetails;
  versions: readonly PlayerDetails[];
  platform: string;
  /**
   * The style and its bonus belong together. The caller derives both from one preview, so the card
   * agrees with the pages below it.
   */
  chemistry: string | null;
  chemistryBonus: ChemistryBonus;
  onChemistryPress(): void;
}

/**
 * Also part of the right padding of the version row, so that wrapping icons leave the corner to
 * the logo.
 */
const LOGO_WIDTH = 30;

/** The card with its facts and versions. `usePlayerSharing` captures this view as a picture. */
export function PlayerHeader({ player, versions, platform, chemistry, chemistryBonus, ...actions }: Props) {
  // The card takes 57 % of the window's width: 390 gives 222.3, rounded to 222. The height follows
  // from the rounded width, which keeps the card's proportions.
  const width = Math.round(0.57 * useWindowDimensions().width);
  const height = (width * DEFAULT_CARD_SIZE.height) / DEFAULT_CARD_SIZE.width;
  // An absent handler must stay undefined and not become an empty function, hence the `&&` in the
  // press map below. Chemistry has a required handler and needs no such test.
  const { onClubPress, onNationPress, onPositionPress, onChemistryPress } = actions;

  return (
    <PhotoBackground source={player.avatar ? { uri: player.avatar } : undefined}>
      <View style={styles.row}>
        <RegularCard
          player={player}
          width={width}
          height={height}
          chemistry={chemistry}
          chemistryBonus={chemistryBonus}
          showFirstOwner={false}
          onPress={{
            [CardOption.Club]: onClubPress && (() => onClubPress(player.club, player.league)),
            [CardOption.Nation]: onNationPress && (() => onNationPress(player.nation)),
            [CardOption.Position]: onPositionPress && (() => onPositionPress(player.position)),
            [CardOption.Chemistry]: onChemistryPress,
          }}
        />
        <PlayerInfo player={player} platform={platform} style={styles.info} {...actions} />
      </View>
      <View style={styles.versions}>
        {versions.map(({ id, rating, playerVersion }) => (
          <CardIcon
            key={id}
            value={rating}
            version={playerVersion}
            selected={id === player.id}
            onPress={() => actions.onChangeVersion(id)}
          />
        ))}
      </View>
      <Logo width={LOGO_WIDTH} style={styles.logo} />
    </PhotoBackground>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingLeft: space(1),
    paddingRight: space(2),
  },
  info: { flex: 1 },
  versions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space(1),
    paddingLeft: space(4),
    paddingRight: LOGO_WIDTH + space(5),
    paddingBottom: space(2),
  },
  logo: { position: 'absolute', right: 7, bottom: space(1) },
});
