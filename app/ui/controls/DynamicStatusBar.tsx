import { observable, runInAction } from 'mobx';
import { useEffect, useId } from 'react';
import { StatusBar } from 'react-native';

const barStyles: Record<string, 'dark-content' | 'light-content'> = {
  light: 'dark-content',
  dark: 'light-content',
};

/** The themes of all bars that are drawn. The last one counts. */
const drawn = observable.map<string, string>();

export const statusBarTheme = (): string | undefined => [...drawn.values()].at(-1);

/** The bar has no colour of its own: the app draws from edge to edge, so the theme's background shows through. */
export function DynamicStatusBar({ currentTheme }: { currentTheme: string }) {
  const id = useId();
  useEffect(() => runInAction(() => void drawn.set(id, currentTheme)), [id, currentTheme]);
  useEffect(() => () => runInAction(() => void drawn.delete(id)), [id]);
  return <StatusBar barStyle={barStyles[currentTheme] ?? 'default'} />;
}
