import type { Rect } from '../../model/geometry';
import type { ShapeType } from '../../model/shape/shapes';

type ArrowType = Extract<ShapeType, `arrow-${string}`>;

type Corner = [x: number, y: number];

const through = (corners: Corner[]) => `M${corners.map((corner) => corner.join(' ')).join('L')}`;

const box = ({ x, y, width, height }: Rect) => `M${x} ${y}h${width}v${height}h${-width}Z`;

function oval({ x, y, width, height }: Rect): string {
  const arc = `a${width / 2} ${height / 2} 0 1 1`;
  return `M${x} ${y + height / 2}${arc} ${width} 0${arc} ${-width} 0Z`;
}

function roundedBox({ x, y, width, height }: Rect): string {
  const r = Math.min(0.1 * width, height / 2);
  const [across, down, arc] = [width - 2 * r, height - 2 * r, `a${r} ${r} 0 0 1`];
  return (
    `M${x + r} ${y}h${across}${arc} ${r} ${r}v${down}${arc} ${-r} ${r}` +
    `h${-across}${arc} ${-r} ${-r}v${-down}${arc} ${r} ${-r}Z`
  );
}

const STAR_BOX = 256;
// prettier-ignore
const starCorners: Corner[] = [
  [128, 0], [168, 80], [256, 93], [192, 155], [207, 244], [128, 202], [49, 244], [64, 155], [0, 93], [88, 80],
];

function star({ x, y, width, height }: Rect): string {
  const side = Math.min(width, height);
  const [left, top] = [x + (width - side) / 2, y + (height - side) / 2];
  return `${through(starCorners.map(([u, v]) => [left + (u * side) / STAR_BOX, top + (v * side) / STAR_BOX]))}Z`;
}

/** A bar two points thick along the frame's longer side. The frame is wider, so that a finger can grab it. */
const bar = (frame: Rect) =>
  box(
    frame.width >= frame.height
      ? { ...frame, y: frame.y + frame.height / 2 - 1, height: 2 }
      : { ...frame, x: frame.x + frame.width / 2 - 1, width: 2 },
  );

// prettier-ignore
const outlines: Record<Exclude<ShapeType, ArrowType>, (frame: Rect) => string> = {
  rect: box,
  overlay: box,
  'rounded-rect': roundedBox,
  circle: (frame) => oval({ ...frame, height: frame.width }),
  ellipse: oval,
  triangle: ({ x, y, width, height }) => through([[x, y], [x + width, y], [x + width, y + height], [x, y]]),
  'triangle-equilateral': ({ x, y, width, height }) =>
    `${through([[x, y + height], [x + width / 2, y], [x + width, y + height]])}Z`,
  star,
  line: bar,
};

/** The path of each type of shape in its frame. A map, because a stored document may name any type. */
export const shapeOutlines = new Map(Object.entries(outlines));

export const arrowBox: Rect = { x: 0, y: 0, width: 64, height: 64 };

const leftArrow =
  'M5.7 23.3L27 3.7V16C42 16 55 25 55 41V61C53 43 44 32 27 32V44.3L5.7 24.7A1 1 0 0 1 5.7 23.3Z';

const arrowPaths: Record<ArrowType, { path: string; flip: boolean }> = {
  'arrow-left': { path: leftArrow, flip: false },
  'arrow-right': { path: leftArrow, flip: true },
  'arrow-up': { path: 'M32 59L5 37H19V22.3A27.78 27.78 0 0 0 5 5H13A32 32 0 0 1 45 37H59Z', flip: false },
};

/** Drawn in `arrowBox`, and stretched to the frame together with their outline. */
export const arrows = new Map(Object.entries(arrowPaths));
