/**
 * The pitch's zIndex values. All cards share one parent, so that they can move smoothly between pitch and
 * bench.
 */
export const layers = {
  starters: 1,
  // Above the cards, or the next row of a tight formation would hide the labels.
  labels: 2,
  controls: 3,
  bench: 4,
  substitutes: 5,
  gliding: 6,
  held: 7,
  pending: 8,
};
