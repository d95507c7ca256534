import { createRequire } from 'node:module';

import type { Device } from './Device.ts';
import { withAllMethods } from './Engine.ts';

const require = createRequire(import.meta.url);
const { JsiSkApi } = require('@shopify/react-native-skia/lib/commonjs/skia/web');
const { Host } = require('@shopify/react-native-skia/lib/commonjs/skia/web/Host');
const CanvasKit = await require('canvaskit-wasm/bin/full/canvaskit.js')();

/** By this mark worklets know a native object, which both threads share. */
const native = { REANIMATED_MAGIC_KEY: true };
Object.assign(Host.prototype, native);

/** The browser's build of the same engine: texts are measured and still drawings drawn. A live canvas shows nothing. */
export function installSkia({ engine, disk }: Device): true {
  const Skia = { ...JsiSkApi(CanvasKit), ...native, Recorder: () => withAllMethods({ getId: () => 1 }) };
  Skia.Data.fromURI = async (uri: string) => Skia.Data.fromBytes(disk.read(uri));
  engine.define({ SkiaApi: Skia, SkiaViewApi: withAllMethods({ ...native }) });
  return true;
}
