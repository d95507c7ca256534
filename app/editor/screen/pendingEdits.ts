import { observable, runInAction, when } from 'mobx';
import { useEffect } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import { useLatest } from '../../core/useLatest';
import { screenDrawn } from '../../platform/media/captureParts';

interface PendingEdit {
  isInFront(): boolean;
  comeToFront(): void;
  finish(): unknown;
}

/** The unfinished edits on screens above the editor, the lowest screen first. */
const pendingEdits = observable.array<PendingEdit>([], { deep: false });

/** Registers a screen's unfinished edit. `finish` adds it to the post and, on success, closes the screen. */
export function usePendingEdit(
  { navigation, route }: Pick<ScreenProps<'textEditor' | 'cardEditor'>, 'navigation' | 'route'>,
  finish: () => unknown,
): void {
  const latest = useLatest(finish);
  const { name, params } = route;
  useEffect(() => {
    const edit: PendingEdit = {
      isInFront: () => navigation.isFocused(),
      comeToFront: () => navigation.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } }),
      finish: latest,
    };
    runInAction(() => pendingEdits.push(edit));
    return () => runInAction(() => void pendingEdits.remove(edit));
  }, [navigation, name, params, latest]);
}

/**
 * Finishes all edits, as if the user had pressed "Done" on each screen. Returns false if one fails, with its
 * screen in front.
 */
export async function finishPendingEdits(): Promise<boolean> {
  while (pendingEdits.length > 0) {
    const current = pendingEdits.at(-1)!;
    if (!current.isInFront()) current.comeToFront();
    await current.finish();
    if (current.isInFront()) return false;
    await when(() => !pendingEdits.includes(current));
    // The screen below takes the result when it is shown.
    await screenDrawn();
  }
  return true;
}
