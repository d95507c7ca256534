import { viewsOf } from '../../layers/layerKinds';
import type { Layer } from '../../model/DraggableItemStore';

/** The drawn layers, in one group for each canvas. A new canvas begins after a layer that shows views. */
export function drawnRuns(layers: Layer[]): Layer[][] {
  const runs: Layer[][] = [[]];
  for (const layer of layers) {
    const { Drawing, hasViewContent } = viewsOf(layer);
    if (Drawing) runs.at(-1)!.push(layer);
    const showsViews = !Drawing || hasViewContent?.(layer.record);
    if (showsViews && runs.at(-1)!.length > 0) runs.push([]);
  }
  return runs.filter((run) => run.length > 0);
}
