/*
 * Turns a player's record into titled facts and lays out the ones that the caller asks for. Traits
 * has traitsOf build the whole set, then picks from it by name, row by row. The permitted names
 * are derived from the object that traitsOf returns, so a new entry there can be used in `rows`
 * straight away.
 */
import dayjs from 'dayjs';
import { View } from 'react-native';

import type { PlayerDetails } from '../../api/generated/playerFragments';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { heightLabel, totalCardStats, totalStats } from '../../game/tables';
import { shortDate } from '../../i18n/dates';
import { tr } from '../../i18n/tr';
import { PlayerAttribute, type PlayerAttributeProps } from '../../social/people/PlayerAttribute';

/**
 * Stands in for an empty work rate, and for a height or weight that is null or 0.
 */
const UNKNOWN = 'N/A';

/**
 * Titles are translated on each call, not once at import. Any falsy `rightFoot` reads as left. The
 * date needs the utc plugin of dayjs to be registered beforehand.
 */
function traitsOf(player: PlayerDetails) {
  const { height, weight, rightFoot } = player;
  return {
    skills: { title: tr('screens.squads.skills'), iconName: 'star', text: player.skillsMoves },
    weakFoot: { title: tr('screens.squads.weekFoot'), iconName: 'star', text: player.weakFoot },
    foot: {
      title: tr('screens.squads.footed'),
      text: tr(rightFoot ? 'screens.squads.right' : 'screens.squads.left'),
    },
    defWr: { title: 'def wr', text: player.defWr || UNKNOWN },
    attWr: { title: 'att wr', text: player.attWr || UNKNOWN },
    added: {
      title: tr('screens.squads.added'),
      text: shortDate(dayjs.utc(player.addedOn.formatted)),
    },
    height: { title: tr('screens.squads.height'), text: height ? heightLabel(height) : UNKNOWN },
    weight: { title: tr('screens.squads.weight'), text: weight ? `${weight} kg` : UNKNOWN },
    totalStats: { title: tr('screens.squads.totalStats'), text: totalStats(player) },
    cardStats: { title: tr('screens.squads.cardStats'), text: totalCardStats(player) },
  } satisfies Record<string, PlayerAttributeProps>;
}

/**
 * The names stay exact because traitsOf uses `satisfies`; a Record annotation would widen them to
 * string.
 */
export type TraitRows = readonly (readonly (keyof ReturnType<typeof traitsOf>)[])[];

/** Labelled facts about a card, in the given rows. */
export function Traits({ player, rows }: { player: PlayerDetails; rows: TraitRows }) {
  // Rows are keyed by their first name, so no two rows may start with the same trait, and a name
  // may occur only once within a row.
  const styles = useStyles();
  const traits = traitsOf(player);
  return (
    <View style={styles.rows}>
      {rows.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((name) => (
            <PlayerAttribute key={name} {...traits[name]} dynamicMode centred style={styles.tile} />
          ))}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  rows: { gap: 10 },
  row: {
    flexDirection: 'row',
    // Keeps the values aligned when a label takes two lines.
    alignItems: 'flex-end',
    paddingVertical: space(3),
    borderRadius: 3,
    backgroundColor: theme['background-basic-color-2'],
  },
  tile: { flex: 1 },
}));
