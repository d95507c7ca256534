import plainEngine from '@tensorflow/tfjs-backend-wasm/wasm-out/tfjs-backend-wasm.wasm';
import quickEngine from '@tensorflow/tfjs-backend-wasm/wasm-out/tfjs-backend-wasm-simd.wasm';
import threadedEngine from '@tensorflow/tfjs-backend-wasm/wasm-out/tfjs-backend-wasm-threaded-simd.wasm';
import { Asset } from 'expo-asset';

import type { CutOutResult, CutOutRequest } from './browserWorker';
import weights from './person/weights.bin';

const urlOf = (file: string) => new URL(Asset.fromModule(file).uri, location.href).href;

/** The worker stays alive, so that the next photo also works offline. */
let worker: Worker | undefined;
let work: Promise<unknown> = Promise.resolve();

/**
 * Returns the person in the photo on a transparent background, or undefined if there is nobody. Without a
 * photo, it only loads the model.
 */
export function cutOut(photo?: Blob): Promise<Blob | undefined> {
  const next = () => sendToWorker(photo);
  const result = work.then(next, next);
  work = result;
  return result;
}

async function sendToWorker(photo?: Blob): Promise<Blob | undefined> {
  const request: CutOutRequest = {
    photo,
    weights: urlOf(weights),
    engines: {
      'tfjs-backend-wasm.wasm': urlOf(plainEngine),
      'tfjs-backend-wasm-simd.wasm': urlOf(quickEngine),
      'tfjs-backend-wasm-threaded-simd.wasm': urlOf(threadedEngine),
    },
  };
  const activeWorker = (worker ??= new Worker(new URL('./browserWorker', import.meta.url)));
  const result = await new Promise<CutOutResult>((resolve) => {
    activeWorker.onmessage = ({ data }) => resolve(data);
    activeWorker.onerror = ({ message }) => resolve({ failure: message || 'The worker could not be loaded' });
    activeWorker.postMessage(request);
  });
  if (result.failure === undefined) return result.picture;
  // After a failure, TensorFlow.js can't start again in the same worker.
  activeWorker.terminate();
  worker = undefined;
  throw new Error(result.failure);
}
