import type { Point, Rect } from '../../model/geometry';

/**
 * The start and end of a gradient in a rect. 0 degrees points to the right, 90 downwards. The angle follows
 * the rect's proportions, so 45 always points from corner to corner.
 */
export function gradientVectors({ x, y, width, height }: Rect, direction: number): [Point, Point] {
  const angle = (direction * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const toEdge = 1 / Math.max(Math.abs(cos), Math.abs(sin));
  const end = (side: 1 | -1) => ({
    x: x + (width / 2) * (1 + side * cos * toEdge),
    y: y + (height / 2) * (1 + side * sin * toEdge),
  });
  return [end(-1), end(1)];
}
