import { RootNavigatorNodes } from '../core/navigation/routes';

/** Answers a function to be told the current route. It logs every change of screen, but not the first screen. */
export function screenLogger(log: (screen: string) => void): (route: string | undefined) => void {
  let last: string | undefined;
  return (route) => {
    // Until its code has been loaded the editor has no screens, and is itself the current route.
    if (route === undefined || route === RootNavigatorNodes.Editor) return;
    if (last !== undefined && route !== last) log(route);
    last = route;
  };
}
