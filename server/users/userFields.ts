/*
 * Looks up users by id or name and answers the fields that differ from the stored column. Some
 * depend on who is asking: coins and the email state are null for everyone but the user.
 */
import { clubById } from '../../app/game/tables.ts';
import { rowsById } from '../graph/batching.ts';
import type { Resolvers } from '../graph/Context.ts';
import { urlField } from '../graph/urlField.ts';
import { findUser, findUserByName, type UserRow } from './users.ts';

export const userBy = rowsById<UserRow>('users');

export const userFields = {
  Query: {
    currentUser: (_root, _args, { db, caller }) => findUser(db, caller.id),
    userById: (_root, { id }: { id: string }, { db }) => findUser(db, id),
    userByUsername: (_root, { username }: { username: string }, { db }) => findUserByName(db, username),
  },
  User: {
    // A cleared name is stored as an empty text, and reads as null like one that was never set.
    name: (user: UserRow) => user.name || null,
    avatarPath: urlField('avatarPath'),
    backgroundPath: urlField('backgroundPath'),
    clubDetails: (user: UserRow) => clubById(user.club),
    currentUser: (user: UserRow, _args, { caller }) => user.id === caller.id,
    coins: (user: UserRow, _args, { caller }) => (user.id === caller.id ? user.coins : null),
    // Needs both the stored flag and the account's current state, so a flag left over from an
    // earlier time is not enough.
    emailVerified: (user: UserRow, _args, { caller }) =>
      user.id === caller.id ? user.emailVerified === 1 && caller.verified : null,
  },
} satisfies Resolvers;
