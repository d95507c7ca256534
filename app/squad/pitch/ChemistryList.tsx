/*
 * Renders one row for each club, league or nation that counts towards the chemistry. The type of
 * an entry selects its badge and name from `ties`, `chemistryPlaces` splits its players into
 * groups, and the row draws the groups with a dot between them. The stars at the end show the
 * points earned.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import playerPicture from '../../assets/images/source/chemistry/chemPlayer.png';
import { remoteClubsIcon, remoteLeaguesIcon, remoteNationsIcon } from '../../cards/cardSources';
import { chemistryStars } from '../../cards/slots/chemistryPictures';
import { radius, space } from '../../core/theme/metrics';
import { clubById, leagueById, nationById, type ChemistryEntry } from '../../game/tables';
import { Picture } from '../../ui';
import { BottomSheetScrollView } from '../../ui/sheets/BottomSheet';
import { chemistryPlaces } from './chemistryPlaces';

/**
 * The keys must match the values of an entry's `type`. A name can be undefined when the tables
 * lack the id, and the row then reads out the id itself.
 */
const ties = {
  club: { badge: remoteClubsIcon, name: (id: string) => clubById(id)?.club_name },
  league: { badge: remoteLeaguesIcon, name: (id: string) => leagueById(id)?.league_name },
  nation: { badge: remoteNationsIcon, name: (id: string) => nationById(id)?.country_name },
};

/**
 * One tint for each kind of place that shows a player. The kind `empty` has none, because it is
 * drawn as a blank view.
 */
const tints = { enabled: '#60A7D8', wrong: '#F9EC0C', disabled: '#666666' };

/** Lists what gives the starters chemistry points. It scrolls only inside a `BottomSheet`. */
export function ChemistryList({ items }: { items: readonly ChemistryEntry[] }) {
  // The row's key joins id and type, since an id alone could occur for both a club and a league.
  return (
    <BottomSheetScrollView>
      <View role="list">
        {items.map((item) => (
          <ChemistryRow key={item.id + item.type} item={item} />
        ))}
      </View>
    </BottomSheetScrollView>
  );
}

/**
 * The row is a single element for screen readers, with a label such as "name: 2/3", so its
 * pictures are not visited one by one.
 */
function ChemistryRow({ item }: { item: ChemistryEntry }) {
  const { badge, name } = ties[item.type];
  // The dot before group n lights up from n points on: with 1 point the first dot is lit and the
  // second is not. An empty place keeps the size of a player's picture, so the spacing doesn't
  // change.
  return (
    <View
      accessible
      role="listitem"
      aria-label={`${name(item.id) ?? item.id}: ${item.chemistry}/3`}
      style={styles.row}
    >
      <Picture source={badge(item.id, item.season).imageSource} fit="contain" style={styles.badge} />
      {chemistryPlaces(item).map((places, group) => (
        <Fragment key={group}>
          {group > 0 && <View style={[styles.dot, item.chemistry >= group && styles.earned]} />}
          {places.map((kind, place) =>
            kind === 'empty' ? (
              <View key={place} style={styles.player} />
            ) : (
              <Picture key={place} source={playerPicture} tintColor={tints[kind]} style={styles.player} />
            ),
          )}
        </Fragment>
      ))}
      <View style={styles.rule} />
      <Picture source={chemistryStars(item.chemistry)} style={styles.stars} />
    </View>
  );
}

/**
 * The places have fixed sizes, and `space-between` spreads the remaining width over the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: space(2),
    marginVertical: space(1),
    paddingHorizontal: space(2),
    paddingVertical: space(1),
    borderRadius: radius.small,
    backgroundColor: '#0C1016CC',
  },
  badge: { width: 45, height: 45, marginRight: space(2) },
  player: { width: 16, height: 16 },
  dot: { width: 4, height: 4, borderRadius: 2, marginHorizontal: space(1), backgroundColor: '#686468' },
  earned: { backgroundColor: '#5FA7DA' },
  rule: {
    width: StyleSheet.hairlineWidth,
    height: 23,
    marginHorizontal: space(1),
    backgroundColor: '#484848',
  },
  stars: { width: 30, height: 30 },
});
