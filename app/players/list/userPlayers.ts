/** The first page of a user's cards. A refetch reaches the grid only with these very variables. */
export const userPlayersVariables = (id: string) => ({ id, first: 40, offset: 0 });
