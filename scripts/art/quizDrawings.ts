// The items of the quiz store: glossy tokens on a grid of 48, lit from above, with a darker edge below.

type Shades = [light: string, main: string, edge: string];

/**
 * A star of radius 1, scaled to `r` and then moved to its place. It has no stroke, so `r` is its
 * exact reach.
 */
const sparkle = (x: number, y: number, r: number, fill: string) =>
  `<path transform="translate(${x} ${y}) scale(${r})" fill="${fill}" d="M0-1Q.16-.16 1 0 .16.16 0 1-.16.16-1 0-.16-.16 0-1Z"/>`;

const gleam = (d: string) => `<path d="${d}" stroke="#FFF" stroke-opacity=".7" stroke-width="2.2"/>`;

/**
 * Draws `body` twice: in the edge colour 2.4 lower, then lit on top. The stroke of 3 rounds the
 * corners and adds 1.5 all around, so a body needs 3.9 free below it: the heart ends at 40 and its
 * edge at 43.9. `behind` is covered by the body where they overlap, and `turn` rotates everything
 * together.
 */
function token([light, main, edge]: Shades, body: string, { behind = '', onTop = '', turn = 0 }) {
  // The gradient is in units of the grid, not of the shape, so light falls at the same place on
  // every body.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" fill="none" stroke-linecap="round" stroke-linejoin="round">
    <linearGradient id="lit" gradientUnits="userSpaceOnUse" x1="14" y1="4" x2="30" y2="40">
      <stop stop-color="${light}"/><stop offset="1" stop-color="${main}"/>
    </linearGradient>
    <g transform="rotate(${turn} 24 24)">${behind}
      <path d="${body}" transform="translate(0 2.4)" fill="${edge}" stroke="${edge}" stroke-width="3"/>
      <path d="${body}" fill="url(#lit)" stroke="url(#lit)" stroke-width="3"/>${onTop}
    </g></svg>`;
}

/**
 * The notches in the short sides are half circles of radius 5.5 that bend inwards; the stroke
 * narrows them to 4.
 */
const ticket =
  'M7 12h34a2 2 0 0 1 2 2v3.5a5.5 5.5 0 0 0 0 11V32a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2v-3.5a5.5 5.5 0 0 0 0-11V14a2 2 0 0 1 2-2z';
const heart = 'M24 40C12 32 5 25.5 5 17.5A10 10 0 0 1 24 13a10 10 0 0 1 19 4.5C43 25.5 36 32 24 40z';
const star = 'm24 5 5.9 12 13.1 1.9-9.5 9.2 2.2 13.1L24 35l-11.7 6.2 2.2-13.1L5 18.9 18.1 17z';
/**
 * A circle around (24, 26), the centre of the timer's dial. It takes two arcs, since one that ends
 * where it starts isn't drawn.
 */
const watch = 'M24 10.5a15.5 15.5 0 1 0 0 31 15.5 15.5 0 0 0 0-31z';

/**
 * Merged after `iconDrawings` when the files are written, so a name used in both would take the
 * drawing from here.
 */
export const quizDrawings = {
  'play/entry': token(['#B7A3FF', '#6C47FF', '#4626C4'], ticket, {
    turn: -18,
    onTop: `<path d="M32.5 14v18" stroke="#FFF" stroke-opacity=".65" stroke-width="1.6" stroke-dasharray="1.6 3.8"/>
      <path d="M17 18v10l8.5-5z" fill="#FFF" stroke="#FFF" stroke-width="2.4"/>`,
  }),
  'play/heart': token(['#FF8E9B', '#FD354F', '#B81A33'], heart, {
    onTop: gleam('M9.5 17.5a5.5 5.5 0 0 1 5-5.4') + sparkle(33.5, 18, 4.5, '#FFF'),
  }),
  'play/star': token(['#FFE27A', '#F08E3D', '#BF5F14'], star, {
    behind: sparkle(40, 8, 5, '#FFC247') + sparkle(7.5, 9.5, 3, '#FFC247'),
    onTop: '<path d="m19 23.5 5-4.5 5 4.5m-10 6 5-4.5 5 4.5" stroke="#FFF" stroke-width="2.6"/>',
  }),
  'play/timer': token(['#7FDBFF', '#1F86F0', '#1457B3'], watch, {
    behind: '<path d="M20 3.5h8m-4 0V10m12.5 3.5 3-3" stroke="#3FA5F7" stroke-width="4"/>',
    onTop: `<circle cx="24" cy="26" r="12.4" fill="#F2FAFF"/>
      <path d="M24 26c-1.6-2.2-2.8-3.5-4.7-3.5a3.5 3.5 0 0 0 0 7c1.9 0 3.1-1.3 4.7-3.5s2.8-3.5 4.7-3.5a3.5 3.5 0 0 1 0 7c-1.9 0-3.1-1.3-4.7-3.5z" stroke="#1A6FE0" stroke-width="2.4"/>`,
  }),
};
