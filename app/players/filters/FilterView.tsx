import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useStored } from '../../core/storage';
import { space, touchTarget } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { keyboard } from '../../platform/keyboard/keyboard';
import { Button, type Copilot, glyph, showSortOrderPicker, titleForOrder } from '../../ui';
import { storedSortOrder } from '../storedChoices';
import {
  filterOfType,
  makeRatingRangeFilter,
  type PlayerFilterItem,
  typedPriceFilter,
} from './playerFilters';
import { PositionSelector } from './PositionSelector';
import { PriceSelector } from './PriceSelector';
import { RatingSelector } from './RatingSelector';
import { replaceFiltersOfType, selectedFilters } from './storedFilters';
import { VersionSelector } from './VersionSelector';

const selectors = [
  { type: 'rating', label: tr('screens.squads.ratingRange') },
  { type: 'price', label: tr('screens.squads.priceRange') },
  { type: 'playerversion', label: tr('screens.squads.rarity') },
  { type: 'position', label: tr('screens.squads.position') },
] as const;

const OrderIcon = glyph('chevron-down-outline');

interface Props {
  season: string;
  onAddFilter(filter: PlayerFilterItem): void;
  copilot?: Copilot;
}

/** The bar under every player search: four selectors and the sort order. */
export function FilterView({ season, onAddFilter, copilot }: Props) {
  const styles = useStyles();
  const filters = useStored(selectedFilters);
  const sortOrder = useStored(storedSortOrder);
  const [shown, setShown] = useState<(typeof selectors)[number]['type']>();
  const rating = filterOfType(filters, 'rating');
  const close = () => setShown(undefined);

  function add(filter: PlayerFilterItem) {
    close();
    onAddFilter(filter);
  }

  function replace(type: string, replacements: PlayerFilterItem[]) {
    close();
    replaceFiltersOfType(type, replacements);
  }

  return (
    <View {...copilot} style={styles.bar}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.buttons}
      >
        {selectors.map(({ type, label }) => (
          <Button
            key={type}
            appearance="ghost"
            status={filterOfType(filters, type) ? 'primary' : 'basic'}
            style={styles.button}
            textStyle={styles.label}
            onPress={() => {
              keyboard.dismiss();
              setShown(type);
            }}
          >
            {label}
          </Button>
        ))}
        <Button
          appearance="ghost"
          status="basic"
          icon={OrderIcon}
          iconStyle={orderIconSize}
          style={[styles.button, styles.order]}
          textStyle={styles.label}
          onPress={() => {
            keyboard.dismiss();
            showSortOrderPicker(sortOrder, storedSortOrder.set);
          }}
        >
          {titleForOrder(sortOrder)}
        </Button>
      </ScrollView>

      {shown === 'rating' && (
        <RatingSelector
          start={rating?.min ?? 80}
          end={rating?.max ?? 99}
          onSelected={(min, max) => add(makeRatingRangeFilter(min, max))}
          onCancel={close}
        />
      )}
      <PriceSelector
        visible={shown === 'price'}
        onSelected={(first, second) => {
          const price = typedPriceFilter(first, second);
          if (price) add(price);
          else replace('price', []);
        }}
        onCancel={close}
      />
      {shown === 'playerversion' && <VersionSelector season={season} onSelected={add} onClose={close} />}
      {shown === 'position' && (
        <PositionSelector
          filters={filters}
          onSelected={(chosen) => replace('position', chosen)}
          onClose={close}
        />
      )}
    </View>
  );
}

const orderIconSize = { width: 16, height: 16 };

const useStyles = makeStyles((theme) => ({
  bar: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme['border-basic-color-3'],
    backgroundColor: theme['background-basic-color-2'],
  },
  buttons: { flexGrow: 1, height: touchTarget, paddingHorizontal: space(1) },
  button: { flexGrow: 1, paddingHorizontal: space(1), outlineOffset: -2 },
  order: { flexDirection: 'row-reverse', gap: 2 },
  label: { fontSize: 13 },
}));
