// The chemistry icons, on a grid of 48.

const lit = '#5FC1FF';
const yellow = '#F9EC0B';
/** Visible in both themes when the caller sets no tint. */
const unlit = '#8A8A9E';

const svg = (shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="144" height="144" viewBox="0 0 48 48" stroke-linejoin="round" stroke-linecap="round">${shapes}</svg>`;

const disc = (rim: string) =>
  `<circle cx="24" cy="24" r="22.5" fill="#0C1016" stroke="${rim}" stroke-width="2"/>`;

const star = (x: number, y: number, r: number) =>
  `M${x} ${y - r}q${r / 4} ${r * 0.75} ${r} ${r}q${-r * 0.75} ${r / 4} ${-r} ${r}` +
  `q${-r / 4} ${-r * 0.75} ${-r} ${-r}q${r * 0.75} ${-r / 4} ${r} ${-r}z`;

/** Three stars in a triangle, the first `count` of them lit. */
function stars(count: number, shapes: string[], dark: string) {
  const bright = `fill="${lit}" stroke="${lit}" stroke-width="2"`;
  return shapes.map((shape, i) => `<path d="${shape}" ${i < count ? bright : dark}/>`).join('');
}

const inDisc = [star(14.5, 29, 7.5), star(33.5, 29, 7.5), star(24, 13.5, 7.5)];
const alone = [star(12, 33, 10), star(36, 33, 10), star(24, 13.5, 10)];

export const chemistryDrawings: [file: string, svg: string][] = [
  ...[0, 1, 2, 3].flatMap((count): [string, string][] => [
    [
      `chemistry/${count}-stars.png`,
      svg(disc(count === 3 ? lit : '#55556A') + stars(count, inDisc, 'fill="#4A4A5C" stroke="#4A4A5C"')),
    ],
    [
      `chemistry/${count}-stars-outline.png`,
      svg(stars(count, alone, `fill="none" stroke="${unlit}" stroke-width="2"`)),
    ],
  ]),
  [
    'chemistry/warning.png',
    svg(`${disc(yellow)}<path d="M24 12.5v14M24 35v.1" stroke="${yellow}" stroke-width="6"/>`),
  ],
  [
    'chemistry/old-chemistry.png',
    svg(
      `<g fill="${unlit}" stroke="${unlit}" stroke-width="3"><path d="M24 10 9 37h30z" fill="none"/>
      <circle cx="24" cy="10" r="5"/><circle cx="9" cy="37" r="5"/><circle cx="39" cy="37" r="5"/></g>`,
    ),
  ],
  [
    'chemistry/chemPlayer.png',
    svg(
      `<g fill="${unlit}"><circle cx="24" cy="13" r="11"/><path d="M4 46c0-12 8-19 20-19s20 7 20 19z"/></g>`,
    ),
  ],
];
