import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { smallCardIcon } from '../../cards/cardSources';
import { radius, space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { Dialog, emptySearchParams, PagingListComponent, Picture, Text, Touchable } from '../../ui';
import { useFilterSearch } from './FilterList';
import { filterKey, type PlayerFilterItem } from './playerFilters';

interface Props {
  season: string;
  onSelected(version: PlayerFilterItem): void;
  onClose(): void;
}

const titleAndButton = 152;

export function VersionSelector({ season, onSelected, onClose }: Props) {
  const { height } = useWindowDimensions();
  const versions = useFilterSearch({ type: 'playerversion', text: '', season }, 40);
  return (
    <Dialog
      title={tr('screens.squads.rarity')}
      actions={[{ text: tr('screens.chat.close'), onPress: onClose }]}
      onClose={onClose}
      closesOnBackdrop
    >
      <View style={[styles.grid, { height: 0.8 * height - titleAndButton }]}>
        <PagingListComponent
          {...versions}
          numColumns={4}
          empty={emptySearchParams}
          keyExtractor={filterKey}
          renderItem={(version) => (
            <Touchable onPress={() => onSelected(version)} style={styles.cell}>
              <Picture
                source={smallCardIcon(version.image, version.playerVersion?.season ?? '24').imageSource}
                fit="contain"
                style={styles.art}
              />
              <Text category="c2" numberOfLines={2} style={styles.name}>
                {version.name}
              </Text>
            </Touchable>
          )}
        />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  grid: { overflow: 'hidden', borderRadius: radius.small },
  cell: { paddingHorizontal: 2, paddingVertical: space(2), outlineOffset: -2 },
  art: { width: '100%', aspectRatio: 1 },
  name: { fontSize: 9, textAlign: 'center' },
});
