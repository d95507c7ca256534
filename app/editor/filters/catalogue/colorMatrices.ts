/** How one channel is computed: the factors for red, green and blue, and a constant from 0 to 1. */
type Row = [red: number, green: number, blue: number, added?: number];

export type Matrix = [red: Row, green: Row, blue: Row];

const LUMINANCE: Row = [0.2126, 0.7152, 0.0722];

/** Scales each channel by itself. */
export const channels = (red: number, green: number, blue: number, added = 0): Matrix => [
  [red, 0, 0, added],
  [0, green, 0, added],
  [0, 0, blue, added],
];

export const unchanged = channels(1, 1, 1);

/** Interpolates between no change at 0 and the full effect at 1. Other amounts extrapolate. */
const partly = (full: Matrix, amount: number) =>
  full.map((row, channel) =>
    [0, 1, 2, 3].map((at) => (row[at] ?? 0) * amount + (at === channel ? 1 - amount : 0)),
  ) as Matrix;

const lightness = (factor: number, added = 0): Row => [
  LUMINANCE[0] * factor,
  LUMINANCE[1] * factor,
  LUMINANCE[2] * factor,
  added,
];

export const grayscale = (amount: number) => partly([LUMINANCE, LUMINANCE, LUMINANCE], amount);

export const saturate = (amount: number) => grayscale(1 - amount);

export const brightness = (amount: number) => channels(amount, amount, amount);

export const contrast = (amount: number) => channels(amount, amount, amount, (1 - amount) / 2);

export const invert = contrast(-1);

export const temperature = (amount: number) => channels(1 + amount / 10, 1, 1 - amount / 10);

/** Shifts colours towards magenta, or below 0 towards green. */
export const tint = (amount: number) => channels(1 + amount / 5, 1 - amount / 10, 1 + amount / 5);

/** All white at 0, all black at 20. */
export function threshold(amount: number): Matrix {
  const row = lightness(255, 0.5 - (255 * amount) / 20);
  return [row, row, row];
}

/** Rotates the colours around the axis of greys. */
export function hueRotate(radians: number): Matrix {
  const shared = (1 - Math.cos(radians)) / 3;
  const turned = Math.sin(radians) / Math.sqrt(3);
  const [own, next, last] = [Math.cos(radians) + shared, shared - turned, shared + turned];
  return [
    [own, next, last],
    [last, own, next],
    [next, last, own],
  ];
}

/** Darker and bluer, as by moonlight. */
export const night = (amount: number) =>
  partly([lightness(0.02), lightness(0.18), lightness(0.6, 0.1)], amount);

/** Like a thermal camera: dark parts are blue, light ones red and yellow. A higher amount is warmer. */
export const predator = (amount: number): Matrix => [
  lightness(4, 2 * amount - 2.2),
  lightness(3, 2 * amount - 2.6),
  lightness(-3, 2.4 - 2 * amount),
];

// prettier-ignore
export const fixed = {
  sepia:         [[0.393, 0.769, 0.189],     [0.349, 0.686, 0.168],      [0.272, 0.534, 0.131]],
  nightvision:   [[0.1, 0.4, 0],             [0.3, 1, 0.3],              [0, 0.4, 0.1]],
  warm:          [[1.1, 0, 0, 0.02],         [0, 1.02, 0],               [0, 0, 0.86]],
  cool:          [[0.88, 0, 0],              [0, 1, 0],                  [0, 0, 1.12, 0.04]],
  technicolor:   [[1.9, -0.85, -0.1, 0.05],  [-0.3, 1.75, -0.1, -0.25],  [-0.25, -0.75, 1.85, 0.12]],
  polaroid:      [[1.44, -0.06, -0.06, -0.03], [-0.12, 1.38, -0.12, 0.02], [-0.02, -0.02, 1.45, -0.04]],
  toBGR:         [[0, 0, 1],                 [0, 1, 0],                  [1, 0, 0]],
  kodachrome:    [[1.3, -0.35, -0.05, 0.12], [-0.15, 1.2, -0.05, 0.03],  [-0.15, -0.4, 1.5, 0.02]],
  browni:        [[0.6, 0.35, -0.2, 0.16],   [0, 0.8, 0.1, -0.06],       [0.2, -0.05, 0.45, -0.03]],
  vintage:       [[0.62, 0.3, -0.04, 0.1],   [0.03, 0.64, 0.05, 0.14],   [0.05, -0.05, 0.52, 0.14]],
  lsd:           [[2, -0.4, 0.5],            [-0.5, 2, -0.4],            [-0.4, -0.5, 3]],
  protanomaly:   [[0.458, 0.68, -0.138],     [0.093, 0.846, 0.061],      [-0.007, -0.017, 1.024]],
  deuteranomaly: [[0.8, 0.2, 0],             [0.258, 0.742, 0],          [0, 0.142, 0.858]],
  tritanomaly:   [[0.967, 0.033, 0],         [0, 0.733, 0.267],          [0, 0.183, 0.817]],
  protanopia:    [[0.152, 1.053, -0.205],    [0.115, 0.786, 0.099],      [-0.004, -0.048, 1.052]],
  deuteranopia:  [[0.625, 0.375, 0],         [0.7, 0.3, 0],              [0, 0.3, 0.7]],
  tritanopia:    [[0.95, 0.05, 0],           [0, 0.433, 0.567],          [0, 0.475, 0.525]],
  achromatopsia: [[0.299, 0.587, 0.114],     [0.299, 0.587, 0.114],      [0.299, 0.587, 0.114]],
  achromatomaly: [[0.618, 0.32, 0.062],      [0.163, 0.775, 0.062],      [0.163, 0.32, 0.516]],
} satisfies Record<string, Matrix>;

export const sepia = (amount: number) => partly(fixed.sepia, amount);
