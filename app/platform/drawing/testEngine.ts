// In unit tests this stands for two of Skia's own files (see vitest.config.ts).
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { JsiSkApi } from '@shopify/react-native-skia/lib/module/skia/web';

const root = join(import.meta.dirname, '../../..');
const CanvasKit = await createRequire(join(root, 'index.ts'))('canvaskit-wasm/bin/full/canvaskit.js')();
Object.assign(globalThis, { CanvasKit });

export const Skia = JsiSkApi(CanvasKit);

// An imported picture or font is its path from the project's folder, and no server sends it.
Skia.Data.fromURI = async (path) => Skia.Data.fromBytes(await readFile(join(root, path)));

/** The view of a live canvas, for which Node has no graphics card. */
export default () => null;
