/** What lies over what. All cards share one parent, so one can move between pitch and bench without a break. */
export const layers = { starters: 1, controls: 2, bench: 3, substitutes: 4, gliding: 5, held: 6, pending: 7 };
