import { RootNavigatorNodes } from '../core/navigation/routes';

/** Returns a function to call with the current route. It logs each change of screen. */
export function screenLogger(log: (screen: string) => void): (route: string | undefined) => void {
  let last: string | undefined;
  return (route) => {
    // While the editor's code loads, its navigator is the current route.
    if (route === undefined || route === RootNavigatorNodes.Editor) return;
    if (last !== undefined && route !== last) log(route);
    last = route;
  };
}
