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
interface Easel {
  canvas: HTMLCanvasElement;
  handle: number;
  /** Null without WebGL. Then Skia draws on the CPU. */
  graphics: GrDirectContext | null;
  surface: Surface | null;
  place?: Place;
}

const places = new Map<string, Place>();
/** The places to redraw. They are drawn together in a microtask, before the browser paints the page. */
const due = new Set<Place>();
let easel: Easel | undefined;

/** The recorded scene of a canvas. */
export const pictureOn = (id: number): SkPicture | undefined => places.get(`${id}`)?.picture;

function setUpEasel(): Easel {
  const canvas = document.createElement('canvas');
  Object.assign(canvas.style, fill);
  canvas.addEventListener('webglcontextlost', () => {
    if (easel?.canvas !== canvas) return;
    putEaselAway();
    places.forEach(draw);
  });
  const handle = CanvasKit.GetWebGLContext(canvas);
  return { canvas, handle, graphics: handle ? CanvasKit.MakeWebGLContext(handle) : null, surface: null };
}

function putEaselAway(): void {
  if (!easel) return;
  const { canvas, handle, graphics, surface } = easel;
  easel = undefined;
  canvas.remove();
  surface?.delete();
  graphics?.releaseResourcesAndAbandonContext();
  graphics?.delete();
  if (handle) CanvasKit.deleteContext(handle);
}

function surfaceOf(easel: Easel, width: number, height: number): Surface {
  const { canvas, graphics } = easel;
  if (!easel.surface || canvas.width !== width || canvas.height !== height) {
    easel.surface?.delete();
    Object.assign(canvas, { width, height });
    easel.surface = graphics
      ? CanvasKit.MakeOnScreenGLSurface(graphics, width, height, CanvasKit.ColorSpace.SRGB)
      : CanvasKit.MakeSWCanvasSurface(canvas);
  }
  if (!easel.surface) throw new Error('The canvas is too large to draw');
  return easel.surface;
}

function paint(easel: Easel, { width, height, picture }: Place): void {
  const [columns, rows] = [Math.round(width * devicePixelRatio), Math.round(height * devicePixelRatio)];
  const surface = surfaceOf(easel, columns, rows);
  const scene = surface.getCanvas();
  scene.clear(CanvasKit.TRANSPARENT);
  scene.save();
  scene.scale(columns / width, rows / height);
  scene.drawPicture((picture as SkPicture & { ref: EnginePicture }).ref);
  scene.restore();
  surface.flush();
}

function leaveCopy({ canvas }: Easel, { copy }: Place): void {
  Object.assign(copy, { width: canvas.width, height: canvas.height });
  copy.getContext('2d')!.drawImage(canvas, 0, 0);
}

const isShown = ({ picture, width, height }: Place) => picture && width > 0 && height > 0;

function drawAllDue(): void {
  const next = [...due].filter(isShown);
  due.clear();
  const last = next.at(-1);
  if (!last) return;
  easel ??= setUpEasel();
  const before = easel.place;
  // The WebGL canvas is cleared after each paint, so its old place must be drawn again for the copy.
  if (before && !next.includes(before) && isShown(before)) next.unshift(before);
  for (const place of next) {
    paint(easel, place);
    if (place !== last) leaveCopy(easel, place);
  }
  if (before === last) return;
  last.copy.width = 0;
  last.box.append(easel.canvas);
  easel.place = last;
}

function draw(place: Place): void {
  if (due.size === 0) queueMicrotask(drawAllDue);
  due.add(place);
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
      due.delete(place);
      if (easel?.place === place) easel.place = undefined;
      if (places.size === 0) putEaselAway();
    };
  }, [nativeID]);
  return (
    <div ref={box} style={fill}>
      <canvas ref={copy} style={fill} />
    </div>
  );
}

const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;
