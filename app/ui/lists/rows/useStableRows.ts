import { compareStructural, isObservable, toJS } from 'mobx';
import { useLayoutEffect, useRef } from 'react';

type ChangeTest<Row> = (before: Row, after: Row) => boolean;

/**
 * Plain rows that keep their identity for as long as they are unchanged, and so does their list.
 * The engine redraws every row that is a new object, and reports the end again for every new list.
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
  const drawn = useRef<readonly Row[]>([]);
  // oxlint-disable-next-line react/refs -- only a cache: state would cost every new page a second drawing
  const rows = stableRows(drawn.current, given, hasChanged);
  useLayoutEffect(() => {
    drawn.current = rows;
  });
  return rows;
}
