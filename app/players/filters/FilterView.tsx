/*
 * Shows the bar with the filter selectors and the sort order, and opens the dialog for the pressed
 * one. The filters belong to the caller: this component reads them to mark active choices and
 * reports changes through two callbacks, one to add a filter and one to replace those of a type.
 * The sort order bypasses the caller and is written straight to storage, from where it is read
 * again.
 */
import { useState } from 'react';

import { useStored } from '../../core/storage';
import { tr } from '../../i18n/tr';
import { type Copilot, ListBar, ListBarChoice, showSortOrderPicker, titleForOrder } from '../../ui';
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
import { VersionSelector } from './VersionSelector';

/**
 * `as const` keeps the types literal, so `shown` accepts these four names and nothing else.
 */
const selectors = [
  { type: 'rating', label: tr('screens.squads.ratingRange') },
  { type: 'price', label: tr('screens.squads.priceRange') },
  { type: 'playerversion', label: tr('screens.squads.rarity') },
  { type: 'position', label: tr('screens.squads.position') },
] as const;

interface Props {
  season: string;
  filters: readonly PlayerFilterItem[];
  onAddFilter(filter: PlayerFilterItem): void;
  /**
   * An empty list means that the filters of this type are to go.
   */
  onReplaceFilters(type: string, replacements: readonly PlayerFilterItem[]): void;
  copilot?: Copilot;
}

/** The bar below every player search, with four selectors and the sort order. */
export function FilterView({ season, filters, onAddFilter, onReplaceFilters, copilot }: Props) {
  const sortOrder = useStored(storedSortOrder);
  // One value for the four dialogs, so two can't be open together. Undefined means that none is.
  const [shown, setShown] = useState<(typeof selectors)[number]['type']>();
  // An existing rating filter fills the selector with its limits; without one, or without a limit,
  // the range starts as 80 to 99.
  const rating = filterOfType(filters, 'rating');
  const close = () => setShown(undefined);

  // Closes before reporting, so the dialog is gone whatever the caller does with the filter.
  function add(filter: PlayerFilterItem) {
    close();
    onAddFilter(filter);
  }

  function replace(type: string, replacements: PlayerFilterItem[]) {
    close();
    onReplaceFilters(type, replacements);
  }

  // The version and position selectors are mounted only while shown, so they start afresh at each
  // opening. The rating and price selectors stay mounted and are told by `visible`.
  return (
    <>
      <ListBar copilot={copilot}>
        {selectors.map(({ type, label }) => (
          <ListBarChoice
            key={type}
            label={label}
            active={filterOfType(filters, type) !== undefined}
            onPress={() => setShown(type)}
          />
        ))}
        <ListBarChoice
          isSortButton
          label={titleForOrder(sortOrder)}
          onPress={() => showSortOrderPicker(sortOrder, storedSortOrder.set)}
        />
      </ListBar>

      <RatingSelector
        visible={shown === 'rating'}
        start={rating?.min ?? 80}
        end={rating?.max ?? 99}
        onSelected={(min, max) => add(makeRatingRangeFilter(min, max))}
        onCancel={close}
      />
      <PriceSelector
        visible={shown === 'price'}
        onSelected={(first, second) => {
          // Inputs that yield no price filter remove the present one, which makes clearing the
          // fields a way to drop the price.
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
    </>
  );
}
