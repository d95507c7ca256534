import { compareStructural, isObservable, toJS } from 'mobx';
import { useLayoutEffect, useRef } from 'react';

type ChangeTest<Row> = (before: Row, after: Row) => boolean;

/**
 * Returns plain rows and reuses the previous objects, and the array, where nothing changed. FlashList
 * re-renders each new row object and calls `onEndReached` again for each new array.
 */
export function stableRows<Row>(before: readonly Row[], given: readonly Row[], hasChanged?: ChangeTest<Row>) {
  const rows = given.map((row, index) => {
    const plain = isObservable(row) ? toJS(row) : row;
    const old = before[index];
    if (old === undefined || old === plain) return plain;
    const changed = hasChanged ? hasChanged(old, plain) : plain === row || !compareStructural(old, plain);
    return changed ? plain : old;
  });
  return rows.length === before.length && rows.every((row, index) => row === before[index]) ? before : rows;
}

export function useStableRows<Row>(given: readonly Row[], hasChanged?: ChangeTest<Row>): readonly Row[] {
  const rendered = useRef<readonly Row[]>([]);
  // oxlint-disable-next-line react/refs -- only a cache: state would cost a second render for each new page
  const rows = stableRows(rendered.current, given, hasChanged);
  useLayoutEffect(() => {
    rendered.current = rows;
  });
  return rows;
}
