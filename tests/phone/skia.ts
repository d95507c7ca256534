import { createRequire } from 'node:module';

import { emptyCopy } from './captures.ts';
import type { Device } from './Device.ts';
import { withAllMethods } from './Engine.ts';

const require = createRequire(import.meta.url);
const { JsiSkApi } = require('@shopify/react-native-skia/lib/commonjs/skia/web');
const { BaseHostObject } = require('@shopify/react-native-skia/lib/commonjs/skia/web/Host');
const CanvasKit = await require('canvaskit-wasm/bin/full/canvaskit.js')();

// CanvasKit uses `instanceof`, but the app's arrays belong to another JavaScript engine.
for (const kind of [Array, Float32Array, Uint8Array]) {
  const tag = `[object ${kind.name}]`;
  Object.defineProperty(kind, Symbol.hasInstance, {
    configurable: true,
    value(value: unknown) {
      if (this === kind) return Object.prototype.toString.call(value) === tag;
      return Function.prototype[Symbol.hasInstance].call(this, value);
    },
  });
}

/** Marks a native object for Reanimated, so that both threads share it. */
const native = { REANIMATED_MAGIC_KEY: true };
// An own property of each object: Reanimated treats an object that inherits it as a native module.
Object.setPrototypeOf(
  BaseHostObject,
  class {
    constructor() {
      Object.assign(this, native, { CanvasKit });
    }
  },
);

/**
 * Installs Skia's web build. It measures texts and draws offscreen pictures, but a live canvas shows nothing.
 */
export function installSkia({ engine, disk, sizeOfCopy }: Device): true {
  const Skia = { ...JsiSkApi(CanvasKit), ...native, Recorder: () => withAllMethods({ getId: () => 1 }) };
  Skia.Data.fromURI = async (uri: string) => Skia.Data.fromBytes(disk.read(uri));
  Skia.Image.MakeImageFromViewTag = async (view: number) =>
    Skia.Image.MakeImageFromEncoded(Skia.Data.fromBytes(await emptyCopy(sizeOfCopy(view))));
  engine.define({ SkiaApi: Skia, SkiaViewApi: withAllMethods({ ...native }) });
  return true;
}
