// Stored on devices: never renumber them.
export const PlayerViewType = { List: 0, GridSmall: 1, GridLarge: 2, UserCard: 3 } as const;
export type PlayerViewType = (typeof PlayerViewType)[keyof typeof PlayerViewType];
