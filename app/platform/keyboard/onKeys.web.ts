import type { onKeys as phoneOnKeys } from './onKeys';

export const onKeys: typeof phoneOnKeys = (actions) => ({
  onKeyDown(event) {
    const action = actions[event.nativeEvent.key];
    if (!action) return;
    // These keys would scroll the page as well.
    event.preventDefault();
    action();
  },
});
