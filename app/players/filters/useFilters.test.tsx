// @vitest-environment happy-dom
import { expect, test } from 'vitest';

import { draw, fireEvent, screen } from '../../ui/testDrawing';
import { FilterFactory, mergeFilter, type PlayerFilterItem } from './playerFilters';
import { selectedFilters } from './storedFilters';
import { useFilters } from './useFilters';

const denmark = FilterFactory.fromNation('13')!;

/**
 * The button's text lists the filters, and a click adds Denmark, so the test can read and change a
 * search from outside.
 */
function Search({ proposed }: { proposed?: PlayerFilterItem[] }) {
  const [filters, change] = useFilters(proposed);
  return (
    <button onClick={() => change((now) => mergeFilter(now, denmark))}>
      {filters.map(({ name }) => name).join()}
    </button>
  );
}

// Both searches start from the stored GK. In the second, the proposed ST replaces it, but only in
// that search's merged copy. The click applies the same step to this copy and to the store, so
// Denmark appears in both while ST never reaches the first.
test('filters proposed to one search stay in it, and those chosen there apply to all', () => {
  selectedFilters.set([FilterFactory.fromPosition('GK')!]);
  draw(
    <>
      <Search />
      <Search proposed={[FilterFactory.fromPosition('ST', true)!]} />
    </>,
  );
  const shown = () => screen.getAllByRole('button').map(({ textContent }) => textContent);
  expect(shown()).toEqual(['GK', 'ST']);
  fireEvent.click(screen.getAllByRole('button')[1]!);
  expect(shown()).toEqual(['GK,Denmark', 'ST,Denmark']);
});
