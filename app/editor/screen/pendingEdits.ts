import { observable, runInAction, when } from 'mobx';
import { useEffect } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import { useLatest } from '../../core/useLatest';
import { screenDrawn } from '../../platform/media/captureParts';

interface Begun {
  isInFront(): boolean;
  comeToFront(): void;
  finish(): unknown;
}

/** The screens above the editor on which something was begun, the lowest first. */
const screens = observable.array<Begun>([], { deep: false });

/** `finish` puts what was begun on this screen into the post, and closes the screen, unless it fails. */
export function usePendingEdit(
  { navigation, route }: Pick<ScreenProps<'textEditor' | 'cardEditor'>, 'navigation' | 'route'>,
  finish: () => unknown,
): void {
  const latest = useLatest(finish);
  const { name, params } = route;
  useEffect(() => {
    const begun: Begun = {
      isInFront: () => navigation.isFocused(),
      comeToFront: () => navigation.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } }),
      finish: latest,
    };
    runInAction(() => screens.push(begun));
    return () => runInAction(() => void screens.remove(begun));
  }, [navigation, name, params, latest]);
}

/** As if the user had pressed "Done" on each screen. False if one has failed; it is in front then. */
export async function finishBegunWork(): Promise<boolean> {
  for (let begun = screens.at(-1); begun; begun = screens.at(-1)) {
    const current = begun;
    if (!current.isInFront()) current.comeToFront();
    await current.finish();
    if (current.isInFront()) return false;
    await when(() => !screens.includes(current));
    // The screen below takes the result when it is shown.
    await screenDrawn();
  }
  return true;
}
