export const FeedActivityBarIcon_SIZE = 24;
export const FeedActivityBarPlayerTinyIcon_SIZE = 15;
export const FeedActivityBarPlayerTinyIcon_GAP = 4;
