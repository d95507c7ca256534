import startCanvasKit from 'canvaskit-wasm/bin/full/canvaskit';
import engineFile from 'canvaskit-wasm/bin/full/canvaskit.wasm';
import { Asset } from 'expo-asset';

/** Not through Skia's own loader, which remembers a failure for as long as the page lives. */
export async function startEngine(): Promise<void> {
  const CanvasKit = await startCanvasKit({ locateFile: () => Asset.fromModule(engineFile).uri });
  Object.assign(globalThis, { CanvasKit });
}
