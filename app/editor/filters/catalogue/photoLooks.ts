/*
 * Lists photo looks with fixed strengths, so none of them has a settings panel. Each look is a
 * chain of steps applied from left to right, and the matrices inside one `colors` call run in that
 * order too. Order changes the result: in Brooklyn, contrast 0.85 lifts black to 0.075 and
 * brightness 1.05 then makes it 0.079, while the reverse order would leave it at 0.075. Likewise,
 * a coat placed before `colors` is recoloured along with the picture, and one placed after it
 * keeps its own tone.
 */
import { brightness, channels, contrast, grayscale, hueRotate, saturate, sepia } from './colorMatrices';
import { fixedFilter as look, type PictureFilter } from './PictureFilter';
import { coat, colors, downwards, outwards } from './steps';

/**
 * Multiplying by white changes nothing, so the middle stays as it is up to 45 % of the gradient's
 * radius, and from there the picture darkens towards `rim`. On a picture of 1000 by 1000 the
 * radius is 700: the change starts 315 pixels from the middle and is complete at 700, just short
 * of the corners. A grey rim only darkens, while a coloured one also tints.
 */
const vignette = (rim: string) => coat('multiply', outwards(['#ffffff', rim], [0.45, 1]));

// prettier-ignore
export const photoLooks: PictureFilter[] = [
  look('1977',      coat('screen', '#f0609c59'), colors(contrast(1.1), saturate(1.3))),
  look('Aden',      colors(hueRotate(-0.35), contrast(0.85), saturate(0.8), brightness(1.15))),
  look('Ashby',     coat('lighten', 'rgba(125, 105, 24, 0.35)'), colors(sepia(0.5), contrast(1.2), saturate(1.8))),
  look('Brannan',   colors(sepia(0.5), contrast(1.45)), coat('lighten', '#90309848')),
  look('Brooklyn',  coat('overlay', outwards(['#98e8c0a0', '#c0b0c8'])), colors(contrast(0.85), brightness(1.05))),
  look('Clarendon', coat('overlay', '#70b8f050'), colors(contrast(1.25), saturate(1.4))),
  look('Earlybird', coat('overlay', outwards(['#d8b880', '#401008'], [0.25, 1])), colors(contrast(0.9), sepia(0.25))),
  look('Gingham',   colors(saturate(0.75), contrast(0.85)), coat('softLight', '#e4e4fac0')),
  look('Hudson',    coat('multiply', outwards(['#a8c0ffa0', '#303048a0'], [0.4, 1])), colors(brightness(1.3), contrast(0.9))),
  look('Inkwell',   colors(grayscale(1), contrast(1.45))),
  look('Kelvin',    coat('overlay', '#e08820a0'), colors(brightness(1.08))),
  look('Lark',      colors(channels(1, 1.12, 1.18, 0.03), saturate(0.9))),
  look('Lofi',      colors(saturate(1.35), contrast(1.5)), vignette('#505050')),
  look('Maven',     colors(sepia(0.3), saturate(1.5), brightness(0.9)), coat('softLight', '#30d04070')),
  look('Mayfair',   coat('overlay', outwards(['#ffd8d8b0', '#ffb8c060', '#101010a0'])), colors(contrast(1.1), saturate(1.1))),
  look('Moon',      colors(grayscale(1), channels(1.02, 1.06, 1.14, 0.06))),
  look('Nashville', coat('multiply', '#ffd0b0'), coat('lighten', '#00488ca0'), colors(contrast(1.15), brightness(1.15))),
  look('Perpetua',  coat('softLight', downwards(['#0070b0', '#e8c830']))),
  look('Poprocket', coat('screen', outwards(['rgba(206, 39, 70, 0.75)', '#000000'], [0.4, 0.8])), colors(sepia(0.15), brightness(1.2))),
  look('Reyes',     colors(sepia(0.45), saturate(0.7), contrast(0.75), brightness(1.2))),
  look('Rise',      coat('screen', outwards(['#e8c07070', '#e8c07010'])), colors(sepia(0.15), contrast(0.95))),
  look('Slumber',   colors(saturate(0.55)), coat('lighten', '#50300cb0'), coat('softLight', '#80701880')),
  look('Stinson',   colors(contrast(0.75), saturate(0.9), brightness(1.1)), coat('softLight', '#f0907880')),
  look('Toaster',   coat('screen', outwards(['#90500c', '#380038'])), colors(contrast(1.5), brightness(0.88))),
  look('Valencia',  coat('exclusion', '#38083880'), colors(sepia(0.15), contrast(1.1), channels(1.14, 1.1, 0.98))),
  look('Walden',    colors(sepia(0.35), saturate(1.6), brightness(1.08)), coat('screen', '#0048cc60')),
  look('Willow',    colors(grayscale(1), contrast(0.9), channels(1.18, 1.1, 1.12)), vignette('#a09898')),
  look('Xpro2',     colors(sepia(0.3), contrast(1.3), saturate(1.3)), vignette('#3840a0')),
];
