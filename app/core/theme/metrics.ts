/** All distances are multiples of one step. */
export const space = (steps: number): number => steps * 4;

export const radius = { small: 12, large: 20 } as const;

/** The least width and height of anything that can be tapped. */
export const touchTarget = 44;

export const navBarIconSize = 30;
