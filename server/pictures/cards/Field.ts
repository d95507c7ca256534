import type { Random } from '../../base/Random.ts';
import type { Defs } from '../drawing/Defs.ts';
import type { Point } from '../drawing/svg.ts';
import type { Look } from './looks.ts';

/** The area that a pattern or motif is drawn on. */
export interface Field {
  defs: Defs;
  random: Random;
  look: Look;
  width: number;
  height: number;
  /** The point behind the player's head. */
  focus: Point;
}

export type Painter = (field: Field) => string;
