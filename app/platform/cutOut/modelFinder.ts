// Shared with the server. In the app only the browser's worker leads here: it brings a whole engine along.
import { loadGraphModel } from '@tensorflow/tfjs-converter';
import { type io, type Tensor, tensor, tidy } from '@tensorflow/tfjs-core';

import { type Find, LOOK_SIDE } from './cutOut.ts';

/** A model as its two files hold it. */
export const artifactsOf = (description: io.ModelJSON, weightData: ArrayBuffer): io.ModelArtifacts => ({
  ...description,
  weightSpecs: description.weightsManifest[0]!.weights,
  weightData,
});

/** The engine is running. */
export async function modelFinder(artifacts: io.ModelArtifacts): Promise<Find> {
  const model = await loadGraphModel({ load: async () => artifacts });
  return (rgb) => {
    const picture = Float32Array.from(rgb, (byte) => byte / 255);
    const values = tidy(() => {
      const answer = model.predict(tensor(picture, [1, LOOK_SIDE, LOOK_SIDE, 3])) as Tensor;
      return answer.dataSync<'float32'>();
    });
    return { values, width: LOOK_SIDE, height: LOOK_SIDE };
  };
}
