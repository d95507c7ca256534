import type { onKeys as phoneOnKeys } from './onKeys';

export const onKeys: typeof phoneOnKeys = (actions) => ({
  onKeyDown(event) {
    const action = actions[event.nativeEvent.key];
    if (!action) return;
    // By default these keys scroll the page.
    event.preventDefault();
    action();
  },
});
