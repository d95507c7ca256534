import startCanvasKit from 'canvaskit-wasm/bin/full/canvaskit';
import engineFile from 'canvaskit-wasm/bin/full/canvaskit.wasm';
import { Asset } from 'expo-asset';

import { blobOf } from '../files/storedFiles';

/** Replaces Skia's own loader, which never retries a failed download and doesn't catch its error. */
export async function startEngine(): Promise<void> {
  const url = URL.createObjectURL(await blobOf(Asset.fromModule(engineFile).uri));
  const CanvasKit = await startCanvasKit({ locateFile: () => url }).finally(() => URL.revokeObjectURL(url));
  Object.assign(globalThis, { CanvasKit });
}
