// If a screen closes during its transition, the end is never reported. Without a limit, all actions would
// wait for ever.
const MAX_INTERACTION_MS = 5000;

const interactions = new Set<object>();
const waiting: (() => void)[] = [];

function runNext(): void {
  if (interactions.size > 0) return;
  const action = waiting.shift();
  // One action at a time, because it may throw, or start a transition for which the next one must wait.
  if (waiting.length > 0) setTimeout(runNext, 0);
  action?.();
}

/**
 * Reports the start of a transition or a gesture. `smoothTimer` waits until the returned function is called.
 */
export function trackInteraction(): () => void {
  const interaction = {};
  const end = () => {
    clearTimeout(limit);
    if (interactions.delete(interaction) && waiting.length > 0) setTimeout(runNext, 0);
  };
  const limit = setTimeout(end, MAX_INTERACTION_MS);
  interactions.add(interaction);
  return end;
}

/** Runs the action when no transition or gesture is active. */
export function afterInteractions(action: () => void): void {
  waiting.push(action);
  runNext();
}
