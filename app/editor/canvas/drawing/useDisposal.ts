import { useEffect } from 'react';

/** The Skia canvas draws a little later than React renders, and fails on objects that are disposed of. */
const DISPOSE_AFTER_MS = 2000;

/** Some time after `value` was replaced, calls the `dispose` that was passed together with the old value. */
export function useDisposal(value: unknown, dispose: () => void): void {
  // oxlint-disable-next-line react/exhaustive-deps -- `dispose` belongs to the value.
  useEffect(() => () => void setTimeout(dispose, DISPOSE_AFTER_MS), [value]);
}
