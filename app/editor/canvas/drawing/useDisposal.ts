import { useEffect } from 'react';

/** The canvas draws a little behind React, and fails on what is gone. */
const DISPOSE_AFTER_MS = 2000;

/** Runs the `dispose` that came with a value, some time after that value was replaced. */
export function useDisposal(value: unknown, dispose: () => void): void {
  // oxlint-disable-next-line react/exhaustive-deps -- `dispose` belongs to the value.
  useEffect(() => () => void setTimeout(dispose, DISPOSE_AFTER_MS), [value]);
}
