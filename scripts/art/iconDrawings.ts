// All icons are drawn on a grid of 24 with the same round stroke, to match the eva glyphs.

/** Visible in both themes when the caller sets no tint. */
const ink = '#8A8A9E';

/**
 * Shapes inherit the round stroke and the missing fill from this root and state only what differs.
 * A margin widens the view on all sides and so shrinks the drawing: 5.2 gives a view of 34.4, of
 * which the grid of 24 takes about 70%. The platform thumbnails replace the first `"1.8"` in the
 * result with a thicker stroke, so that text must stay as it is and come before the shapes.
 */
const svg = (shapes: string, margin = 0) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-margin} ${-margin} ${24 + 2 * margin} ${24 + 2 * margin}"
    fill="none" stroke="${ink}" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round">${shapes}</svg>`;

/**
 * `extra` may set a fill, a stroke width or a transform, because the path itself sets only `d`. An
 * attribute that is given twice makes the SVG invalid.
 */
const line = (d: string, extra = '') => `<path d="${d}" ${extra}/>`;
/**
 * Without `stroke="none"` it would inherit the round stroke and grow by 0.9 on each side. Fill and
 * stroke are taken here, so `extra` must not repeat them.
 */
const solid = (d: string, extra = '') => `<path d="${d}" fill="${ink}" stroke="none" ${extra}/>`;
/**
 * The stroke is centred on the radius, so at the usual width the ring reaches 0.9 further out: 9.1
 * becomes 10.
 */
const ring = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}"/>`;
/**
 * Has no stroke, so unlike a ring it is exactly `r` in radius.
 */
const dot = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${ink}" stroke="none"/>`;
/**
 * The outline adds 0.9 on each side: a box from 3 to 21 covers 2.1 to 21.9. It is hollow unless
 * `extra` sets a fill.
 */
const box = (x: number, y: number, width: number, height: number, corner: number, extra = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" ${extra}/>`;
/**
 * Returns only path data, for `line` or `solid` to wrap. The four tips are `r` from the centre,
 * and control points at a sixth of `r` pull the sides inwards. With (18.5, 5.5) and 3.8, the top
 * tip is at (18.5, 1.7), the right one at (22.3, 5.5), and the curve between them bends towards
 * (19.13, 4.87).
 */
const spark = (x: number, y: number, r: number) =>
  `M${x} ${y - r}Q${x + r / 6} ${y - r / 6} ${x + r} ${y}Q${x + r / 6} ${y + r / 6} ${x} ${y + r}` +
  `Q${x - r / 6} ${y + r / 6} ${x - r} ${y}Q${x - r / 6} ${y - r / 6} ${x} ${y - r}Z`;

/** Cuts `holes` out of `shapes`, so that the details are still visible in a tinted icon. */
const cut = (shapes: string, holes: string) =>
  `<mask id="holes" maskUnits="userSpaceOnUse" x="0" y="0" width="24" height="24">
    <rect width="24" height="24" fill="#FFF" stroke="none"/><g stroke="#000">${holes.replaceAll(ink, '#000')}</g>
  </mask><g mask="url(#holes)">${shapes}</g>`;

/**
 * Path data, shared by the icons that put different signs inside the same outline. It is
 * symmetrical about x = 12, so centre a sign there.
 */
const card =
  'M8 2.8h8a3 3 0 0 0 3 2.4v11.6a2 2 0 0 1-1.1 1.8L12 21.4l-5.9-2.8A2 2 0 0 1 5 16.8V5.2a3 3 0 0 0 3-2.4z';
/**
 * Path data for `solid`. It spans 7.7 to 16.3 across and 7.6 to 15.8 down, which leaves room
 * inside both the card and the pack.
 */
const star = 'm12 7.6 1.3 2.7 3 .4-2.2 2.1.6 3-2.7-1.5-2.7 1.5.6-3-2.2-2.1 3-.4z';
/**
 * Filled in the same colour as the strokes, so a sign drawn on top would disappear. It has to be
 * taken out with `cut`.
 */
const tile = box(3, 3, 18, 18, 4.5, `fill="${ink}"`);
const trade = line('M4 8h15m-3.5-3.5L19 8l-3.5 3.5M20 16H5m3.5-3.5L5 16l3.5 3.5');
/**
 * The shoulders end 9 below the centre of the head and 4.5 to each side: for (12, 8.8) at (7.5,
 * 17.8) and (16.5, 17.8). The arc's radius of 4.6 is just above half that width, so it is nearly a
 * half circle.
 */
const bust = (x: number, y: number) => ring(x, y, 2.4) + line(`M${x - 4.5} ${y + 9}a4.6 4.6 0 0 1 9 0`);

/**
 * One seam is drawn towards the top and repeated in turns of 72 degrees, one for each corner of
 * the pentagon. It starts at y = 8.5, inside the pentagon's tip at 8, and its two ends are about
 * 8.9 from the centre, under the ring's stroke from 8.2 to 10. So no gaps show.
 */
const ball =
  ring(12, 12, 9.1) +
  solid('m12 8 3.8 2.8-1.45 4.4h-4.7L8.2 10.8z') +
  [0, 72, 144, 216, 288]
    .map((turn) =>
      line('M12 8.5V5.7M8.9 3.7l3.1 2 3.1-2', `stroke-width="1.4" transform="rotate(${turn} 12 12)"`),
    )
    .join('');

/**
 * The cross sets its own stroke width and the buttons have no stroke, so a group with another
 * width, as in `play/console`, changes only the outline.
 */
const gamepad =
  line(
    'M7.5 5.5h9a4.5 4.5 0 0 1 4.4 3.7l1.2 6.3a2.9 2.9 0 0 1-5 2.4l-1.6-1.9h-7l-1.6 1.9a2.9 2.9 0 0 1-5-2.4l1.2-6.3a4.5 4.5 0 0 1 4.4-3.7z',
  ) +
  line('M8 9v3.6M6.2 10.8h3.6', 'stroke-width="1.6"') +
  dot(14.9, 11.9, 1.1) +
  dot(17.1, 9.7, 1.1);

/**
 * Drawn around the origin with radius 10, then scaled and moved: a radius of 11.5 scales it by
 * 1.15. The rim and the ring are whole discs that show only where the smaller disc above leaves
 * them visible, so their order matters. Where coins overlap, the one added last is in front. It
 * doesn't use `ink`, so replacing that colour leaves coins as they are.
 */
const coin = (
  x: number,
  y: number,
  r: number,
  [rim, ring, face] = ['#E39A16', '#FFD45C', '#F2B02C'],
) => `<g transform="translate(${x} ${y}) scale(${r / 10})" stroke="none">
  <circle r="10" fill="${rim}"/><circle r="8.9" fill="${ring}"/><circle r="7" fill="${face}"/>
  <path d="M-2.1-3.9h1.9L-1.5 3.9h-1.9zM2.1-3.9h2.4L.9-.2l2.1 4.1H.8L-1.2-.2z" fill="#FFF6D8" transform="translate(-.4)"/></g>`;

/** Platforms and providers have neutral icons, never a maker's logo. */
const platforms = {
  ps: { color: '#2F7BF0', sign: gamepad },
  xbox: { color: '#1E9E5A', sign: box(6.5, 2.8, 11, 18.4, 2.5) + dot(12, 7, 1.3) + line('M10 14h4m-4 3h4') },
  pc: { color: '#E07B1A', sign: box(2.8, 4, 18.4, 12.5, 2.5) + line('M12 16.5V20m-4 0h8') },
  st: {
    color: '#D9467A',
    sign:
      line('M7 19a4.5 4.5 0 0 1-.9-8.9 6 6 0 0 1 11.8 0A4.5 4.5 0 0 1 17 19z') +
      solid('m10.3 10.5 4.7 2.8-4.7 2.8z'),
  },
};

/**
 * The sign shrinks to 14.4 units and moves by 4.8, so that its centre stays at (12, 12); its
 * strokes shrink too, from 1.8 to 1.08. Outlines take their white from the group, but solid shapes
 * and dots name `ink` as their fill, which is why it is replaced in the text.
 */
const onDisc = (color: string, sign: string) =>
  svg(`<circle cx="12" cy="12" r="12" fill="${color}" stroke="none"/>
    <g stroke="#FFF" transform="translate(4.8 4.8) scale(.6)">${sign.replaceAll(ink, '#FFF')}</g>`);

/** File name below app/assets/icons, and its drawing. */
export const iconDrawings: Record<string, string> = {
  'icon-pitch': svg(
    box(4, 2.5, 16, 19, 2.5) +
      line('M4 12h5.3m5.4 0H20M9 2.5V6h6V2.5M9 21.5V18h6v3.5', 'stroke-width="1.5"') +
      `<circle cx="12" cy="12" r="2.6" stroke-width="1.5"/>`,
  ),
  'icon-pitch-tab': svg(
    box(2, 4.5, 20, 15, 2.5) +
      line('M12 4.5v4.8m0 5.4v4.8M2 9h3.5v6H2m20-6h-3.5v6H22', 'stroke-width="1.5"') +
      `<circle cx="12" cy="12" r="2.6" stroke-width="1.5"/>`,
  ),
  'icon-chemistry': svg(
    line('M8.5 3h7M10 3v6.2l-5.2 8.7A2 2 0 0 0 6.5 21h11a2 2 0 0 0 1.7-3.1L14 9.2V3') +
      solid('M9.2 14.5h5.6l2.4 4.2H6.8z'),
  ),
  'icon-logo-border-small': svg(line(card) + line('M10.3 8 9.4 15.5M14.8 8l-3.6 3.6 2.6 3.9')),
  // The tab bar shows it 1.5 times as large as the glyphs beside it.
  'play/console': svg(`<g stroke-width="1.95">${gamepad}</g>`, 5.2),
  'icon-soccer': svg(ball),
  'icon-sticker': svg(
    line(
      'M21 13V8a5 5 0 0 0-5-5H8a5 5 0 0 0-5 5v8a5 5 0 0 0 5 5h5zM13 21v-3a5 5 0 0 1 5-5h3M7.5 13.5a4 4 0 0 0 3 1.4',
    ) +
      dot(8.5, 9, 1.2) +
      dot(14.5, 9, 1.2),
  ),
  'icon-font': svg(line('M2.5 19 7.7 5l5.2 14M4.3 14.5h6.8M21.5 12v7') + ring(18.3, 15.7, 3.2)),
  'icon-stroke': svg(line('M4 3.5h16v5.2h-5.3v11.8H9.3V8.7H4z')),
  'icon-style': svg(
    line(
      'M4.5 5H8M4.5 19h4a3.6 3.6 0 0 0 0-7.2H4.5M4.5 5v14M8 11.8A3.4 3.4 0 0 0 8 5',
      'stroke-width="2.2"',
    ) + line('M17.5 5H22m-7.5 14H19m.8-14-3.1 14'),
  ),
  'icon-highlight': svg(
    line('m9 9.5 7.3-6.2a1.5 1.5 0 0 1 2 .1l2.3 2.3a1.5 1.5 0 0 1 .1 2L14.5 15l-4 1L8 13.5zM9 9.5l5.5 5.5') +
      solid('m7.6 13.4 3 3L9 18H3z') +
      line('M3.5 21.2h17'),
  ),
  'icon-background': svg(cut(tile, line('M8 17l4-10 4 10m-6.7-3h5.4'))),
  tradable: svg(trade),
  untradable: svg(cut(trade, line('M3.5 3.5l17 17', 'stroke-width="4.6"')) + line('M3.5 3.5l17 17')),
  'icon-sbc': svg(
    line(
      'M4 8.5A1.5 1.5 0 0 1 5.5 7h3a2.8 2.8 0 1 1 4.5 0h2.5A1.5 1.5 0 0 1 17 8.5V11a2.8 2.8 0 1 1 0 4.5v3a1.5 1.5 0 0 1-1.5 1.5h-10A1.5 1.5 0 0 1 4 18.5v-2.7a2.4 2.4 0 1 0 0-4.6z',
    ),
  ),
  'coins-thumb': svg(coin(12, 12, 11.5)),
  coins: svg(coin(15.5, 8.5, 7.5) + coin(9.5, 14.5, 8.5)),
  'icon-koviraCoins': svg(coin(12, 12, 10.5, ['#4B2BD6', '#A48DFF', '#6C47FF'])),
  'coins-boost': svg(
    coin(10, 14, 9) +
      `<circle cx="17.8" cy="6.2" r="5.6" fill="#14A55B" stroke="none"/>` +
      line('M17.8 9V3.6M15.4 6l2.4-2.4L20.2 6', 'stroke="#FFF" stroke-width="1.5"'),
  ),
  loyalty: svg(
    cut(
      line(
        'M12 2.5 4.5 5.3v6.2c0 4.6 3 8.2 7.5 10 4.5-1.8 7.5-5.4 7.5-10V5.3z',
        'fill="#1FB567" stroke="#1FB567"',
      ),
      line('m8.5 12 2.5 2.5 4.5-5', 'stroke-width="2"'),
    ),
  ),
  'icon-apple': onDisc('#24242E', ring(8, 15.5, 4.5) + line('M11.3 12.2 20 3.5M16.5 7l3 3M13.8 9.7l2 2')),
  'icon-share': svg(
    line(
      'M12 14.5V3.2M8 7l4-4 4 4M7.5 10.5H7A2.5 2.5 0 0 0 4.5 13v5.5A2.5 2.5 0 0 0 7 21h10a2.5 2.5 0 0 0 2.5-2.5V13a2.5 2.5 0 0 0-2.5-2.5h-.5',
    ),
  ),
  'icon-shadow': svg(
    cut(
      box(7.5, 7.5, 14, 14, 3.5, `fill="${ink}" stroke="none" opacity=".5"`),
      box(3, 3, 14, 14, 3, `fill="${ink}"`),
    ) + box(3, 3, 14, 14, 3),
  ),
  'icon-replace': svg(
    box(3, 3, 8, 8, 2) +
      box(13, 13, 8, 8, 2, `fill="${ink}"`) +
      line(
        'M14.5 4.5H16A2.5 2.5 0 0 1 18.5 7v2.5m-2-1.8 2 2 2-2M9.5 19.5H8A2.5 2.5 0 0 1 5.5 17v-2.5m2 1.8-2-2-2 2',
        'stroke-width="1.6"',
      ),
  ),
  'icon-face-recognition': svg(
    line(
      'M3 7.5V6a3 3 0 0 1 3-3h1.5m9 0H18a3 3 0 0 1 3 3v1.5m0 9V18a3 3 0 0 1-3 3h-1.5m-9 0H6a3 3 0 0 1-3-3v-1.5',
    ) + bust(12, 8.8),
  ),
  'icon-remove-bg': svg(
    cut(
      line('M3 8l5-5M3 14 14 3M3 20 20 3m-11 18L21 9m-6 12 6-6', 'stroke-width="1.4"'),
      `<g stroke-width="4.6" fill="${ink}">${ring(12, 10, 3.2)}${line('M5.8 21a6.3 6.3 0 0 1 12.4 0z')}</g>`,
    ) +
      ring(12, 10, 3.2) +
      line('M5.8 21a6.3 6.3 0 0 1 12.4 0z'),
  ),
  'icon-enhancement': svg(line(spark(10, 13.5, 7.5)) + solid(spark(18.5, 5.5, 3.8)) + dot(19.5, 19, 1.2)),
  'icon-player-replace': svg(
    ring(9, 7, 3.5) +
      line('M2.8 20a6.3 6.3 0 0 1 8.7-5.7') +
      line('M15 13.5h6.5m-2.2-2.2 2.2 2.2-2.2 2.2M21.5 19H15m2.2-2.2L15 19l2.2 2.2', 'stroke-width="1.6"'),
  ),
  'icon-effect': svg(
    `<g stroke-width="1.6">${ring(12, 8.3, 5.4) + ring(8, 15.2, 5.4) + ring(16, 15.2, 5.4)}</g>`,
  ),
  'icon-border': svg(
    box(3, 3, 18, 18, 4) + box(7.5, 7.5, 9, 9, 0, 'stroke-width="1.6" stroke-dasharray="0 3"'),
  ),
  'icon-grid': svg(box(3, 3, 18, 18, 3.5) + line('M9 3v18m6-18v18M3 9h18M3 15h18', 'stroke-width="1.5"')),
  'icon-fantasy8': svg(line(card) + solid(star)),
  'icon-pack': svg(
    box(5, 2.5, 14, 19, 1.5) + line('M5 5.5h14M5 18.5h14', 'stroke-width="1.3"') + solid(star),
  ),
  'icon-rewards': svg(
    line(
      'M7 3.5h10V9a5 5 0 0 1-10 0zM7 5.5H3.5V7A3.8 3.8 0 0 0 7.3 10.8M17 5.5h3.5V7a3.8 3.8 0 0 1-3.8 3.8M12 14v3.5M8 20.5a3 3 0 0 1 3-3h2a3 3 0 0 1 3 3z',
    ),
  ),
  ...Object.fromEntries(
    Object.entries(platforms).flatMap(([name, { color, sign }]) => [
      [`icon-${name}-logo`, svg(sign).replaceAll(ink, color)],
      [`icon-${name}-logo-thumb`, svg(sign).replaceAll(ink, color).replace('"1.8"', '"2.1"')],
    ]),
  ),
};
