// A transition whose screen goes away never reports its end, and would hold everything back for good.
const MAX_INTERACTION_MS = 5000;

const interactions = new Set<object>();
const held: (() => void)[] = [];

function runHeld(): void {
  if (interactions.size > 0) return;
  const action = held.shift();
  // One at a time: an action may throw, or start a transition that the next must wait for.
  if (held.length > 0) setTimeout(runHeld, 0);
  action?.();
}

/** Announces a transition or a gesture, which holds back `smoothTimer`. Call the result when it has ended. */
export function trackInteraction(): () => void {
  const interaction = {};
  const end = () => {
    clearTimeout(limit);
    if (interactions.delete(interaction) && held.length > 0) setTimeout(runHeld, 0);
  };
  const limit = setTimeout(end, MAX_INTERACTION_MS);
  interactions.add(interaction);
  return end;
}

/** Runs the action as soon as nothing moves. */
export function afterInteractions(action: () => void): void {
  held.push(action);
  runHeld();
}
