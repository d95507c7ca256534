/** What lies over what. All cards share one parent, so one can move between pitch and bench without a break. */
export const layers = {
  starters: 1,
  // Over the cards, or in a tight formation the next row would hide them.
  labels: 2,
  controls: 3,
  bench: 4,
  substitutes: 5,
  gliding: 6,
  held: 7,
  pending: 8,
};
