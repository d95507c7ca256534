import type { Size } from '../../core/geometry';
import { space } from '../../core/theme/metrics';

export interface Box extends Size {
  x: number;
  y: number;
}

export const HOLE_RADIUS = 3;
export const ARROW_SIZE = 12;

const margin = space(3);
const gap = space(3);
const WIDEST_TOOLTIP = 340;
/** Keeps the arrow away from the tooltip's round corners. */
const arrowInset = space(5);

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));

/** The path of the backdrop with its hole. Both outlines are clockwise, so it needs the "evenodd" rule. */
export function roundedRectangleSvgPath({ x, y, width, height }: Box, canvas: Size): string {
  const r = HOLE_RADIUS;
  const [across, down] = [width - 2 * r, height - 2 * r];
  const corner = (dx: number, dy: number) => `a ${r} ${r} 0 0 1 ${dx} ${dy}`;
  return [
    `M 0 0 H ${canvas.width} V ${canvas.height} H 0 V 0 Z`,
    `M ${x + r} ${y} Z`,
    `h ${across} ${corner(r, r)} v ${down} ${corner(-r, r)}`,
    `h ${-across} ${corner(-r, -r)} v ${-down} ${corner(r, -r)} z`,
  ].join(' ');
}

const sides = ['x', 'y', 'width', 'height'] as const;

export const distance = (a: Box, b: Box) => Math.max(...sides.map((side) => Math.abs(a[side] - b[side])));

export const isWithin = ({ x, y, width, height }: Box, canvas: Size) =>
  x >= 0 && y >= 0 && x + width <= canvas.width && y + height <= canvas.height;

/** Moves the spotlight towards its goal, slower and slower. Returns its position after `elapsed` ms. */
export function glide(from: Box, goal: Box, elapsed: number): Box {
  const share = 1 - Math.exp(-elapsed / 50);
  const along = (side: keyof Box) => from[side] + (goal[side] - from[side]) * share;
  const next = { x: along('x'), y: along('y'), width: along('width'), height: along('height') };
  return distance(next, goal) < 0.5 ? goal : next;
}

export const tooltipWidth = (canvas: Size) => Math.min(WIDEST_TOOLTIP, canvas.width - 2 * margin);

interface TooltipPlace {
  left: number;
  top: number;
  /** The edge with the arrow, and the arrow's distance from the left of the tooltip. */
  arrow?: { edge: 'top' | 'bottom'; x: number };
}

/** Places the tooltip below the target, or else above it, or else over it, but always on the screen. */
export function placeTooltip(
  target: Box,
  height: number,
  canvas: Size,
  insets: { top: number; bottom: number },
): TooltipPlace {
  const width = tooltipWidth(canvas);
  const middle = target.x + target.width / 2;
  const left = clamp(middle - width / 2, margin, canvas.width - margin - width);
  const x = clamp(middle - left, arrowInset, width - arrowInset);

  const highest = insets.top + margin;
  const lowest = canvas.height - insets.bottom - margin - height;
  const fits = (top: number) => top >= highest && top <= lowest;
  const below = target.y + target.height + gap;
  const above = target.y - gap - height;
  if (fits(below)) return { left, top: below, arrow: { edge: 'top', x } };
  if (fits(above)) return { left, top: above, arrow: { edge: 'bottom', x } };
  return { left, top: clamp(below, highest, lowest) };
}
