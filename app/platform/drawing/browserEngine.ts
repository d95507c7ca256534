import startCanvasKit from 'canvaskit-wasm/bin/full/canvaskit';
import engineFile from 'canvaskit-wasm/bin/full/canvaskit.wasm';
import { Asset } from 'expo-asset';

import { blobOf } from '../files/storedFiles';

/** Skia's own loader remembers a failed download for as long as the page lives, and leaves it uncaught. */
export async function startEngine(): Promise<void> {
  const address = URL.createObjectURL(await blobOf(Asset.fromModule(engineFile).uri));
  const CanvasKit = await startCanvasKit({ locateFile: () => address }).finally(() =>
    URL.revokeObjectURL(address),
  );
  Object.assign(globalThis, { CanvasKit });
}
