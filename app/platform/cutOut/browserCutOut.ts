import plainEngine from '@tensorflow/tfjs-backend-wasm/wasm-out/tfjs-backend-wasm.wasm';
import quickEngine from '@tensorflow/tfjs-backend-wasm/wasm-out/tfjs-backend-wasm-simd.wasm';
import threadedEngine from '@tensorflow/tfjs-backend-wasm/wasm-out/tfjs-backend-wasm-threaded-simd.wasm';
import { Asset } from 'expo-asset';

import type { Answer, Order } from './browserWorker';
import weights from './person/weights.bin';

const addressOf = (file: string) => new URL(Asset.fromModule(file).uri, location.href).href;

/** The worker stays alive, so that the next photo also works offline. */
let worker: Worker | undefined;
let work: Promise<unknown> = Promise.resolve();

/**
 * Returns the person in the photo on a transparent background, or undefined if there is nobody. Without a
 * photo, it only loads the model.
 */
export function cutOut(photo?: Blob): Promise<Blob | undefined> {
  const next = () => ask(photo);
  const answer = work.then(next, next);
  work = answer;
  return answer;
}

async function ask(photo?: Blob): Promise<Blob | undefined> {
  const order: Order = {
    photo,
    weights: addressOf(weights),
    engines: {
      'tfjs-backend-wasm.wasm': addressOf(plainEngine),
      'tfjs-backend-wasm-simd.wasm': addressOf(quickEngine),
      'tfjs-backend-wasm-threaded-simd.wasm': addressOf(threadedEngine),
    },
  };
  const asked = (worker ??= new Worker(new URL('./browserWorker', import.meta.url)));
  const answer = await new Promise<Answer>((resolve) => {
    asked.onmessage = ({ data }) => resolve(data);
    asked.onerror = ({ message }) => resolve({ failure: message || 'The worker could not be loaded' });
    asked.postMessage(order);
  });
  if (answer.failure === undefined) return answer.picture;
  // After a failure, TensorFlow.js can't start again in the same worker.
  asked.terminate();
  worker = undefined;
  throw new Error(answer.failure);
}
