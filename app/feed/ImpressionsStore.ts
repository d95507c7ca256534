/** Will count how long each post was seen. It has nothing to count until there is a feed. */
export class ImpressionsStore {}
