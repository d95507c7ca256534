import type { Season } from '../../../app/game/seasons.ts';
import type { Bounds } from './outline.ts';
import type { PatternName } from './seasonPatterns.ts';

/** Positions are fractions of the picture. They match the face and the texts in the app's layouts. */
export interface CardForm {
  bounds: Bounds;
  /** The height at which the face ends and the panel begins. */
  ledge: number;
  /** The horizontal centre of the face. */
  faceX: number;
  /** The bottom of a plate behind the name, if the name is above the face. */
  header?: number;
  /** Left and right of a ribbon behind rating and badges. */
  ribbon?: readonly [number, number];
  /** Horizontal rules on the panel. */
  rules?: readonly number[];
  /** Fades the panel in, because a lifted name or a squad picture's older layout overlaps the ledge. */
  softLedge?: true;
  /** An outline in percent of the picture. The art is transparent there: the app draws a flag behind it. */
  window?: string;
}

export interface SeasonShape {
  outline: string;
  /** The thickness of the frame on a card 644 wide. */
  frame: number;
  pattern: PatternName;
  /** The ornament at the top of the frame. */
  jewel?: 'gem' | 'star' | 'wings';
  regular: CardForm;
  tiny: CardForm;
}

const full: Bounds = [0.005, 0.004, 0.995, 0.996];

const formsFrom19To23 = {
  regular: { bounds: [0.075, 0.03, 0.925, 0.975], ledge: 0.5156, faceX: 0.604 },
  tiny: { bounds: [0.075, 0.06, 0.925, 0.985], ledge: 0.71, faceX: 0.61 },
} as const;

// prettier-ignore
export const seasonShapes: Record<Season, SeasonShape> = {
  10: {
    outline: '50,0 90,0 ~100,0 100,6.6 100,93.4 ~100,100 90,100 50,100', frame: 20, pattern: 'pinstripes',
    regular: { bounds: full, ledge: 0.65, faceX: 0.57, window: '43,18 88,18 ~91.5,18 91.5,20.3 91.5,62.8 8.5,62.8 8.5,34.5 ~8.5,32.2 12,32.2 30,32.2 ~35,32.2 36.5,29 40,20.5 ~41,18 43,18' },
    tiny: { bounds: [0.02, 0.01, 0.98, 0.96], ledge: 0.64, faceX: 0.52, window: '50,24.5 75,24.5 ~80.5,24.5 80.5,28 80.5,49.5 ~80.5,53 75,53 50,53' },
  },
  11: {
    outline: '50,0 96,0 ~100,0 100,3 100,97 ~100,100 96,100 50,100', frame: 14, pattern: 'sunburst',
    regular: { bounds: full, ledge: 0.668, faceX: 0.62 },
    tiny: { bounds: [0.01, 0.004, 0.99, 0.96], ledge: 0.66, faceX: 0.57 },
  },
  12: {
    outline: '50,0 94,0 ~94,4.4 100,4.4 100,95.6 ~94,95.6 94,100 50,100', frame: 14, pattern: 'halftone',
    regular: { bounds: full, ledge: 0.65, faceX: 0.6 },
    tiny: { bounds: [0.01, 0.004, 0.99, 0.97], ledge: 0.74, faceX: 0.6 },
  },
  13: {
    outline: '7,0 100,0 100,94.5 93,100 0,100 0,5.5', frame: 14, pattern: 'speedStripes',
    regular: { bounds: full, ledge: 0.635, faceX: 0.65 },
    tiny: { bounds: full, ledge: 0.75, faceX: 0.64 },
  },
  14: {
    outline: '50,0 86,1.5 100,7 100,91 88,97 50,100', frame: 19, pattern: 'honeycomb',
    regular: { bounds: full, ledge: 0.545, faceX: 0.71, header: 0.148, rules: [0.638] },
    tiny: { bounds: [0.02, 0.04, 0.98, 0.99], ledge: 0.75, faceX: 0.64 },
  },
  15: {
    outline: '50,0 ~84,0 100,6 100,86 ~100,95 84,97.5 ~68,100 50,100', frame: 19, pattern: 'ripples',
    regular: { bounds: full, ledge: 0.545, faceX: 0.66, header: 0.135, rules: [0.645] },
    tiny: { bounds: [0.02, 0.03, 0.98, 0.99], ledge: 0.75, faceX: 0.64 },
  },
  16: {
    outline: '50,4 90,0 100,6 100,91 92,94.5 50,100', frame: 21, pattern: 'chevrons',
    regular: { bounds: [0.02, 0.015, 0.98, 0.996], ledge: 0.505, faceX: 0.6, rules: [0.589, 0.826] },
    tiny: { bounds: [0.025, 0.07, 0.975, 0.98], ledge: 0.7, faceX: 0.64 },
  },
  17: {
    outline: '50,1 ~64,5.5 84,3 ~88,8 100,8.5 100,84 ~100,96 80,97.3 ~58,98.3 50,100', frame: 20, pattern: 'quilt', jewel: 'star',
    regular: { bounds: [0.005, 0.01, 0.995, 0.998], ledge: 0.512, faceX: 0.66, rules: [0.845] },
    tiny: { bounds: [0.025, 0.07, 0.975, 0.96], ledge: 0.7, faceX: 0.64 },
  },
  18: {
    outline: '0,7 ~0,2 8,2 78,2 ~100,2 100,17 100,90 ~100,98 88,98 22,98 ~0,98 0,83', frame: 16, pattern: 'slashes',
    regular: { bounds: [0.005, 0.004, 0.985, 0.996], ledge: 0.48, faceX: 0.6, ribbon: [0.047, 0.247], rules: [0.578, 0.836] },
    tiny: { bounds: [0.04, 0.09, 0.96, 0.97], ledge: 0.72, faceX: 0.6, ribbon: [0.107, 0.307] },
  },
  19: { ...formsFrom19To23, frame: 19, pattern: 'guilloche', jewel: 'gem', outline: '50,0 ~72,0 86,4.5 ~88,9 100,9.5 100,80 ~100,89 82,92.5 ~62,96 50,100' },
  20: { ...formsFrom19To23, frame: 19, pattern: 'fans', outline: '50,0 70,0 73,3 87,3 90,6.5 100,6.5 100,86 90,86 90,90 74,95.5 62,95.5 50,100' },
  21: { ...formsFrom19To23, frame: 20, pattern: 'crystals', jewel: 'gem', outline: '50,0 66,5 90,2 100,10 97,48 100,84 76,95 50,100' },
  22: { ...formsFrom19To23, frame: 18, pattern: 'contours', outline: '50,0 ~100,0 100,15 100,80 ~100,100 50,100' },
  23: { ...formsFrom19To23, frame: 20, pattern: 'silk', jewel: 'wings', outline: '50,2 ~76,7 100,1 ~97,22 99,50 ~101,78 95,85 ~86,95 50,100' },
  24: {
    outline: '50,0 78,0 83,4 92,4 100,10 100,85 86,94 64,96 50,100', frame: 21, pattern: 'prisms', jewel: 'gem',
    regular: { bounds: [0.055, 0.045, 0.945, 0.965], ledge: 0.6336, faceX: 0.545, softLedge: true },
    tiny: { bounds: [0.06, 0.06, 0.94, 0.975], ledge: 0.728, faceX: 0.545 },
  },
  25: {
    outline: '50,0 ~60,4.5 76,4.5 ~90,4.5 94,9 100,11 100,83 ~100,91 86,93.5 ~62,96.5 50,100', frame: 21, pattern: 'blades', jewel: 'wings',
    regular: { bounds: [0.06, 0.045, 0.94, 0.965], ledge: 0.633, faceX: 0.575, softLedge: true },
    tiny: { bounds: [0.06, 0.06, 0.94, 0.965], ledge: 0.633, faceX: 0.575, softLedge: true },
  },
};
