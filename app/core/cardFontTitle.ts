// The local server reads this file too: it must not import anything.

/** Saved documents name a font by its title. This one is the condensed cut of the card display font. */
export const CARD_FONT_TITLE = 'Brandvik';
