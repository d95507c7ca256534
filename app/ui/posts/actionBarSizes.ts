/** The height of a post's author row, and of the rows of users and of the quiz. */
export const FeedListItemTitle_HEIGHT = 56;
export const FeedListItemText_VERTICAL_MARGIN = 5;
export const FeedListItemText_HORIZONTAL_MARGIN = 6;
export const FeedActivityBar_HEIGHT = 28;
export const FeedActivityBarSmall_HEIGHT = 20;
export const FeedActivityBarIcon_SIZE = 24;
export const FeedActivityBarPlayerTinyIcon_SIZE = 15;
export const FeedActivityBarPlayerTinyIcon_GAP = 4;
