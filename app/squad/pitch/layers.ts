/** The pitch's zIndex values. The cards share one parent, so they can move between pitch and bench. */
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
