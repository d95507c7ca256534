// Replaces two of Skia's own files in unit tests (see vitest.config.ts).
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { JsiSkApi } from '@shopify/react-native-skia/lib/module/skia/web';

const root = join(import.meta.dirname, '../../..');
const CanvasKit = await createRequire(join(root, 'index.ts'))('canvaskit-wasm/bin/full/canvaskit.js')();
Object.assign(globalThis, { CanvasKit });

export const Skia = JsiSkApi(CanvasKit);

// In tests, an imported picture or font is a path from the project's folder, and there is no server for it.
Skia.Data.fromURI = async (path) => Skia.Data.fromBytes(await readFile(join(root, path)));

/** The view of a live canvas. Node can't render one. */
export default () => null;
