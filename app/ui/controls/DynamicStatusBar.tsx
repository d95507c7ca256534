import { observable, runInAction } from 'mobx';
import { useEffect, useId } from 'react';
import { StatusBar } from 'react-native';

import type { ThemeName } from '../../core/theme/themes';

/** The themes of all bars that are drawn. The last one counts. */
const drawn = observable.map<string, ThemeName>();

export const statusBarTheme = (): ThemeName | undefined => [...drawn.values()].at(-1);

/** The bar has no colour of its own: the app draws from edge to edge, so the theme's background shows through. */
export function DynamicStatusBar({ currentTheme }: { currentTheme: ThemeName }) {
  const id = useId();
  useEffect(() => runInAction(() => void drawn.set(id, currentTheme)), [id, currentTheme]);
  useEffect(() => () => runInAction(() => void drawn.delete(id)), [id]);
  return <StatusBar barStyle={currentTheme === 'dark' ? 'light-content' : 'dark-content'} />;
}
