// Takes the place of Skia's own view in the browser (see metro.config.cjs), which has a graphics context for each
// canvas: a browser keeps only 16 of them on a page, and silently empties the oldest.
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

/** One place on the page where a scene is shown. */
interface Place {
  box: HTMLElement;
  /** What stands here while the easel is elsewhere. */
  copy: HTMLCanvasElement;
  /** In points. Asking the box for it would lay out the page in each frame of a drag. */
  width: number;
  height: number;
  picture?: SkPicture;
}

/** The only canvas that is drawn on. It stands where it was used last, so a scene in motion is never copied. */
interface Easel {
  canvas: HTMLCanvasElement;
  handle: number;
  /** Without WebGL there is none, and the processor draws. */
  graphics: GrDirectContext | null;
  surface: Surface | null;
  place?: Place;
}

const places = new Map<string, Place>();
/** They are drawn together, before the page is shown again. */
const due = new Set<Place>();
let easel: Easel | undefined;

/** The recording that a canvas shows. */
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
  // What it showed is gone once the page has been shown.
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
    // Zooming in changes how many pixels a point has.
    window.addEventListener('resize', redraw);
    // Safari keeps a page for the "Back" button, but not what was drawn on it.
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
