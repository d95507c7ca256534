import { round } from '../drawing/svg.ts';

export type Bounds = readonly [left: number, top: number, right: number, bottom: number];

interface Node {
  x: number;
  y: number;
  pulls: boolean;
}

function readNode(word: string): Node {
  const [x, y] = word.replace('~', '').split(',').map(Number) as [number, number];
  return { x, y, pulls: word.startsWith('~') };
}

/**
 * An outline is a list of corners "x,y" in percent of its bounds, clockwise. "~x,y" is the control point of a
 * curve between its neighbours. An outline that starts at the vertical centre line gives only the right half.
 */
export function outlinePath(outline: string, [left, top, right, bottom]: Bounds): string {
  const given = outline.split(' ').map(readNode);
  const leftHalf = given[0]!.x === 50 ? given.toReversed().map((node) => ({ ...node, x: 100 - node.x })) : [];
  const nodes = [...given, ...leftHalf.slice(1)];
  const steps = nodes.map(({ x, y, pulls }, index) => {
    const command = index === 0 ? 'M' : pulls ? 'Q' : nodes[index - 1]!.pulls ? ' ' : 'L';
    return `${command}${round(left + ((right - left) * x) / 100)} ${round(top + ((bottom - top) * y) / 100)}`;
  });
  return `${steps.join('')}Z`;
}
