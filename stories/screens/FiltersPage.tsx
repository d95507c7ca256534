import { useStored } from '../../app/core/storage';
import { FilterView } from '../../app/players/filters/FilterView';
import { addFilter, removeFilter, selectedFilters } from '../../app/players/filters/storedFilters';
import { TagsView } from '../../app/players/filters/TagsView';
import { cardDesigns } from '../../server/pictures/cardDesigns';
import { InApp, useLog } from '../mock/InApp';

const season = '24';

const filters = cardDesigns
  .filter((design) => design.season === season)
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
  return (
    <>
      <FilterView
        season={season}
        onAddFilter={(filter) => {
          log('onAddFilter')(filter.type, filter.name);
          addFilter(filter);
        }}
      />
      <TagsView tags={useStored(selectedFilters)} deleteTag={removeFilter} />
    </>
  );
}

export const FiltersPage = () => (
  <InApp answers={{ filters }}>
    <Filters />
  </InApp>
);
