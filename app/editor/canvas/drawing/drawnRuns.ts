import { viewsOf } from '../../layers/layerKinds';
import type { Layer } from '../../model/DraggableItemStore';

/** Each canvas takes memory for the whole panel, and a browser gives a page only 16. */
const MOST_RUNS = 6;

/**
 * The layers that are drawn, divided where one that shows views lies between them. Beyond the most, the last run goes
 * on, and lies behind the views of its own layers.
 */
export function drawnRuns(layers: Layer[]): Layer[][] {
  const runs: Layer[][] = [[]];
  for (const layer of layers) {
    const { Drawing, hasViewContent } = viewsOf(layer);
    if (Drawing) runs.at(-1)!.push(layer);
    const showsViews = !Drawing || hasViewContent?.(layer.store);
    if (showsViews && runs.at(-1)!.length > 0 && runs.length < MOST_RUNS) runs.push([]);
  }
  return runs.filter((run) => run.length > 0);
}
