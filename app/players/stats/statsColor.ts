const DARK = '#12121A';
const LIGHT = '#FFFFFF';

// The same in both themes. `ink` is the text colour on the fill.
const lowest = { fill: '#bd2f2f', ink: LIGHT };
const bands = [
  { from: 90, fill: '#4e8142', ink: LIGHT },
  { from: 80, fill: '#99cf46', ink: DARK },
  { from: 70, fill: '#e8b516', ink: DARK },
  { from: 50, fill: '#c87909', ink: DARK },
];

/** The colours of the band that a stat or a rating falls into. */
export function statsColor(value: number): { fill: string; ink: string } {
  return bands.find(({ from }) => value >= from) ?? lowest;
}
