// The server uses this file too. In the app only the browser's worker may import it, because it contains
// TensorFlow.js.
import { loadGraphModel } from '@tensorflow/tfjs-converter';
import { type io, type Tensor, tensor, tidy } from '@tensorflow/tfjs-core';

import { type Find, MODEL_INPUT_SIDE } from './cutOut.ts';

/** Combines the two files of a model. */
export const artifactsOf = (description: io.ModelJSON, weightData: ArrayBuffer): io.ModelArtifacts => ({
  ...description,
  weightSpecs: description.weightsManifest[0]!.weights,
  weightData,
});

/** Loads a model. A TensorFlow.js backend must be running. */
export async function modelFinder(artifacts: io.ModelArtifacts): Promise<Find> {
  const model = await loadGraphModel({ load: async () => artifacts });
  return (rgb) => {
    const picture = Float32Array.from(rgb, (byte) => byte / 255);
    const values = tidy(() => {
      const output = model.predict(tensor(picture, [1, MODEL_INPUT_SIDE, MODEL_INPUT_SIDE, 3])) as Tensor;
      return output.dataSync<'float32'>();
    });
    return { values, width: MODEL_INPUT_SIDE, height: MODEL_INPUT_SIDE };
  };
}
