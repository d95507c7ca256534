/**
 * The `touchAction` of every gesture on a post's picture, or in a browser no finger could scroll the feed over it.
 * It belongs to the gesture: given to the detector, it is lost with the next drawing.
 */
export const letListScroll = 'pan-y';
