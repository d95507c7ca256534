import type { _PlayerOrdering } from '../../api/generated/players';
import type { TextKey } from '../../i18n/tables';
import type { SortOrder } from '../enums';
import type { PriceField } from './playerPrice';

interface OrderFacts {
  text: TextKey;
  /** Cards with the same first value are sorted by the second one. */
  orderBy(price: PriceField): _PlayerOrdering[];
}

/** How a list of cards can be sorted. The picker has the same order. */
export const sortOrders: Record<(typeof SortOrder)[SortOrder], OrderFacts> = {
  Popular: { text: 'screens.squads.sort.popular', orderBy: (price) => ['nodeRank_desc', `${price}_desc`] },
  New: { text: 'screens.squads.sort.new', orderBy: () => ['addedOn_desc', 'rating_desc'] },
  HighRating: { text: 'screens.squads.sort.ratingD', orderBy: (price) => ['rating_desc', `${price}_desc`] },
  LowRating: { text: 'screens.squads.sort.ratingA', orderBy: (price) => ['rating_asc', `${price}_desc`] },
  Expensive: { text: 'screens.squads.sort.priceD', orderBy: (price) => [`${price}_desc`, 'rating_asc'] },
  Cheap: { text: 'screens.squads.sort.priceA', orderBy: (price) => [`${price}_asc`, 'rating_desc'] },
};
