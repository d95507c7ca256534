/*
 * Shows the card versions of a season as a grid of pictures with names in a panel.
 * `useFilterSearch` supplies the list's props, and the cell size is worked out from the window's
 * width so that four columns fit. A tap passes the version to the caller.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';

import { smallCardIcon } from '../../cards/cardSources';
import { tr } from '../../i18n/tr';
import { emptySearchParams, PagingListComponent, Picture, Text, Touchable } from '../../ui';
import { ModalPanel } from '../../ui/dialogs/ModalPanel';
import { useFilterSearch } from './FilterList';
import { filterKey, type PlayerFilterItem } from './playerFilters';

interface Props {
  season: string;
  onSelected(version: PlayerFilterItem): void;
  onClose(): void;
}

const COLUMNS = 4;
/**
 * Used both for the panel's padding and for the cell size, which must agree for the columns to
 * fit.
 */
const INSET = 15;

export function VersionSelector({ season, onSelected, onClose }: Props) {
  const width = Math.floor(0.9 * useWindowDimensions().width);
  // A window 400 wide gives a panel of 360 and cells of floor(330 / 4) = 82. Rounding down keeps
  // the four pictures, 328 together, within the 330 available.
  const side = Math.floor((width - 2 * INSET) / COLUMNS);
  const versions = useFilterSearch({ type: 'playerversion', text: '', season }, 40);
  // A version without `playerVersion` details takes its icon from season '24', not from the
  // `season` prop.
  return (
    <ModalPanel
      label={tr('screens.squads.rarity')}
      onClose={onClose}
      closesOnTap
      style={[styles.panel, { width }]}
    >
      <PagingListComponent
        {...versions}
        numColumns={COLUMNS}
        empty={emptySearchParams}
        keyExtractor={filterKey}
        renderItem={(version) => (
          <Touchable onPress={() => onSelected(version)} style={styles.cell}>
            <Picture
              source={smallCardIcon(version.image, version.playerVersion?.season ?? '24').imageSource}
              fit="contain"
              style={{ width: side, height: side }}
            />
            <Text category="c2" numberOfLines={2} style={styles.name}>
              {version.name}
            </Text>
          </Touchable>
        )}
      />
    </ModalPanel>
  );
}

const styles = StyleSheet.create({
  panel: { height: '80%', paddingHorizontal: INSET },
  cell: { alignItems: 'center', paddingVertical: 4, outlineOffset: -2 },
  name: { fontSize: 9, textAlign: 'center' },
});
