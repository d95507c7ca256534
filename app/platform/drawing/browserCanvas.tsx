// Replaces Skia's own view in the browser (see metro.config.cjs). Skia's view has a WebGL context for each
// canvas, but browsers keep only 16 of them on a page and silently clear the oldest. Here, all scenes share
// one context.
import type { SkPicture } from '@shopify/react-native-skia';
import type {
  CanvasKit as Engine,
  GrDirectContext,
  SkPicture as EnginePicture,
  Surface,
} from 'canvaskit-wasm';
import { useEffect, useRef } from 'react';

declare const CanvasKit: Engine;
declare const SkiaViewApi: {
  registerView(id: string, view: { setPicture(picture: SkPicture): void; redraw(): void }): void;
  unregisterView(id: string): void;
};

/** A place on the page that shows a scene. */
interface Place {
  box: HTMLElement;
  /** Shows a copy of the scene while the WebGL canvas is in another place. */
  copy: HTMLCanvasElement;
  /** In points. Stored, because reading it from the DOM would cause a layout in each frame of a drag. */
  width: number;
  height: number;
  picture?: SkPicture;
}

/** The only WebGL canvas. It stays where it was used last, so that a moving scene needs no copies. */
interface SharedCanvas {
  canvas: HTMLCanvasElement;
  handle: number;
  /** Null without WebGL. Then Skia draws on the CPU. */
  graphics: GrDirectContext | null;
  surface: Surface | null;
  place?: Place;
}

const places = new Map<string, Place>();
/** The places to redraw. They are drawn together in a microtask, before the browser paints the page. */
const pending = new Set<Place>();
let sharedCanvas: SharedCanvas | undefined;

/** The recorded scene of a canvas. */
export const pictureOn = (id: number): SkPicture | undefined => places.get(`${id}`)?.picture;

function createSharedCanvas(): SharedCanvas {
  const canvas = document.createElement('canvas');
  Object.assign(canvas.style, fill);
  canvas.addEventListener('webglcontextlost', () => {
    if (sharedCanvas?.canvas !== canvas) return;
    disposeSharedCanvas();
    places.forEach(draw);
  });
  const handle = CanvasKit.GetWebGLContext(canvas);
  return { canvas, handle, graphics: handle ? CanvasKit.MakeWebGLContext(handle) : null, surface: null };
}

function disposeSharedCanvas(): void {
  if (!sharedCanvas) return;
  const { canvas, handle, graphics, surface } = sharedCanvas;
  sharedCanvas = undefined;
  canvas.remove();
  surface?.delete();
  graphics?.releaseResourcesAndAbandonContext();
  graphics?.delete();
  if (handle) CanvasKit.deleteContext(handle);
}

function surfaceOf(sharedCanvas: SharedCanvas, width: number, height: number): Surface {
  const { canvas, graphics } = sharedCanvas;
  if (!sharedCanvas.surface || canvas.width !== width || canvas.height !== height) {
    sharedCanvas.surface?.delete();
    Object.assign(canvas, { width, height });
    sharedCanvas.surface = graphics
      ? CanvasKit.MakeOnScreenGLSurface(graphics, width, height, CanvasKit.ColorSpace.SRGB)
      : CanvasKit.MakeSWCanvasSurface(canvas);
  }
  if (!sharedCanvas.surface) throw new Error('The canvas is too large to draw');
  return sharedCanvas.surface;
}

function paint(sharedCanvas: SharedCanvas, { width, height, picture }: Place): void {
  const [columns, rows] = [Math.round(width * devicePixelRatio), Math.round(height * devicePixelRatio)];
  const surface = surfaceOf(sharedCanvas, columns, rows);
  const scene = surface.getCanvas();
  scene.clear(CanvasKit.TRANSPARENT);
  scene.save();
  scene.scale(columns / width, rows / height);
  scene.drawPicture((picture as SkPicture & { ref: EnginePicture }).ref);
  scene.restore();
  surface.flush();
}

function leaveCopy({ canvas }: SharedCanvas, { copy }: Place): void {
  Object.assign(copy, { width: canvas.width, height: canvas.height });
  copy.getContext('2d')!.drawImage(canvas, 0, 0);
}

const isShown = ({ picture, width, height }: Place) => picture && width > 0 && height > 0;

function drawPending(): void {
  const next = [...pending].filter(isShown);
  pending.clear();
  const last = next.at(-1);
  if (!last) return;
  sharedCanvas ??= createSharedCanvas();
  const before = sharedCanvas.place;
  // The WebGL canvas is cleared after each paint, so its old place must be drawn again for the copy.
  if (before && !next.includes(before) && isShown(before)) next.unshift(before);
  for (const place of next) {
    paint(sharedCanvas, place);
    if (place !== last) leaveCopy(sharedCanvas, place);
  }
  if (before === last) return;
  last.copy.width = 0;
  last.box.append(sharedCanvas.canvas);
  sharedCanvas.place = last;
}

function draw(place: Place): void {
  if (pending.size === 0) queueMicrotask(drawPending);
  pending.add(place);
}

export default function BrowserCanvas({ nativeID }: { nativeID: string }) {
  const box = useRef<HTMLDivElement>(null);
  const copy = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const place: Place = { box: box.current!, copy: copy.current!, width: 0, height: 0 };
    places.set(nativeID, place);
    const redraw = () => draw(place);
    const observer = new ResizeObserver(([entry]) => {
      const { width, height } = entry!.contentRect;
      Object.assign(place, { width, height });
      redraw();
    });
    observer.observe(place.box);
    // Zooming changes `devicePixelRatio`.
    window.addEventListener('resize', redraw);
    // When Safari restores a page after "Back", its canvases are empty.
    window.addEventListener('pageshow', redraw);
    SkiaViewApi.registerView(nativeID, {
      setPicture(picture) {
        place.picture = picture;
        redraw();
      },
      redraw,
    });
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', redraw);
      window.removeEventListener('pageshow', redraw);
      SkiaViewApi.unregisterView(nativeID);
      places.delete(nativeID);
      pending.delete(place);
      if (sharedCanvas?.place === place) sharedCanvas.place = undefined;
      if (places.size === 0) disposeSharedCanvas();
    };
  }, [nativeID]);
  return (
    <div ref={box} style={fill}>
      <canvas ref={copy} style={fill} />
    </div>
  );
}

const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;
