/*
 * Shows the player filters for one season together with the tags view. Both are fed by one
 * `usePlayerSearch` call, and the mock answer holds the card designs of that same season.
 */
import { FilterView } from '../../app/players/filters/FilterView';
import { TagsView } from '../../app/players/filters/TagsView';
import { usePlayerSearch } from '../../app/players/usePlayerSearch';
import { cardDesigns } from '../../server/pictures/cardDesigns';
import { inApp, useLog } from '../mock/InApp';

const SEASON = '24';

const filters = cardDesigns
  .filter((design) => design.season === SEASON)
  .map(({ id, name, image }) => ({
    __typename: 'FilterItem',
    type: 'playerversion',
    id,
    name,
    image,
    playerVersion: null,
  }));

function Filters() {
  const log = useLog();
  const { chips, page } = usePlayerSearch(false, () => {});
  return (
    <>
      <FilterView
        {...page}
        season={SEASON}
        onAddFilter={(filter) => {
          log('onAddFilter')(filter.type, filter.name);
          // This handler replaces the one spread from `page`, so it has to pass the filter on.
          // Otherwise the choice would only be logged.
          page.onAddFilter(filter);
        }}
      />
      <TagsView {...chips} />
    </>
  );
}

export const FiltersPage = inApp(Filters, { filters });
