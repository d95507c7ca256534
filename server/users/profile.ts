/*
 * Holds the mutations with which callers change their own profile, register a device or send
 * feedback. Changes to the user go through `changeCaller`, which updates the caller's row and
 * returns the user. Texts are checked for their length before they are written, and a refusal
 * leaves the database unchanged.
 */
import { MAX_BIO_LENGTH, MAX_NAME_LENGTH } from '../../app/accounts/validators.ts';
import type { SqlValues } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse, refuseIfLonger } from '../graph/errors.ts';
import { requirePermission } from '../graph/permissions.ts';
import { toStoredUrl } from '../graph/urlField.ts';
import { callingUser, type UserRow } from './users.ts';

const MAX_NICKNAME_LENGTH = 100;
/**
 * Limits the id of a nation or club, and also a device's id and app version taken together.
 */
const MAX_ID_LENGTH = 500;
const MAX_SUGGESTION_LENGTH = 10_000;
const platforms = ['ps', 'xbox', 'pc', 'st', ''];

/**
 * The last part stands for three names: `xboxNickname`, `psNickname` and `pcNickname`.
 */
type ProfileText = 'name' | 'bio' | 'avatarPath' | 'backgroundPath' | `${'xbox' | 'ps' | 'pc'}Nickname`;
type ProfileEdit = Partial<Record<ProfileText, string | null>> & { platform: string };

/**
 * `assignments` becomes part of the SQL, so it must be built from text in this code, with user
 * input passed in `values`. `me` is set after the spread, so no entry in `values` can direct the
 * update to another row. The user is fetched after the update, so that the answer has the new
 * values.
 */
function changeCaller(context: Context, assignments: string, values: SqlValues): UserRow {
  context.db.run(`UPDATE users SET ${assignments} WHERE id = :me`, { ...values, me: context.caller.id });
  return callingUser(context);
}

function editProfile(_root: unknown, edit: ProfileEdit, context: Context): UserRow {
  requirePermission(context, 'profile');
  refuseIfLonger(edit.name, MAX_NAME_LENGTH);
  refuseIfLonger(edit.bio, MAX_BIO_LENGTH);
  for (const nickname of [edit.xboxNickname, edit.psNickname, edit.pcNickname])
    refuseIfLonger(nickname, MAX_NICKNAME_LENGTH);
  if (!platforms.includes(edit.platform)) refuse('There is no such platform.');
  // `coalesce` keeps the old value where the new one is null, so a client can send just the fields
  // it wants to change. An empty text is not null and does overwrite: a `bio` of '' clears the old
  // one. `platform` has no `coalesce` and is set by each edit.
  return changeCaller(
    context,
    `name = coalesce(:name, name),
     bio = coalesce(:bio, bio),
     avatarPath = coalesce(:avatarPath, avatarPath),
     backgroundPath = coalesce(:backgroundPath, backgroundPath),
     xboxNickname = coalesce(:xboxNickname, xboxNickname),
     psNickname = coalesce(:psNickname, psNickname),
     pcNickname = coalesce(:pcNickname, pcNickname),
     platform = :platform`,
    {
      ...edit,
      avatarPath: toStoredUrl(edit.avatarPath, context),
      backgroundPath: toStoredUrl(edit.backgroundPath, context),
    },
  );
}

function changeUsername(_root: unknown, { username }: { username: string }, context: Context): UserRow {
  const { caller, services } = context;
  // Renaming takes two steps. The client first claims the name in the records, and this mutation
  // then accepts it if the caller is its owner there.
  if (services.records.ownerOfName(username) !== caller.id) refuse('Claim the username first.');
  return changeCaller(context, 'username = :username', { username });
}

/**
 * `column` goes into the SQL as a name, which a parameter can't do. Its type allows two fixed
 * words, and the same word picks the new value from the returned row.
 */
function changeFavourite(context: Context, column: 'nation' | 'club', id: string) {
  refuseIfLonger(id, MAX_ID_LENGTH);
  return changeCaller(context, `${column} = :id`, { id })[column];
}

function saveDevice(_root: unknown, device: { id: string; appVersion: string }, context: Context): UserRow {
  const user = callingUser(context);
  refuseIfLonger(device.id + device.appVersion, MAX_ID_LENGTH);
  // When the app sends a known device again, its row is replaced, so the table keeps the latest
  // version and time instead of a history.
  context.db.run('INSERT OR REPLACE INTO user_devices VALUES (:me, :id, :appVersion, :now)', {
    ...device,
    me: user.id,
    now: context.clock.now(),
  });
  return user;
}

function addFeedback(_root: unknown, feedback: SqlValues, context: Context): { id: string } {
  const id = newId();
  refuseIfLonger(`${feedback.suggestion}${feedback.version}`, MAX_SUGGESTION_LENGTH);
  const userId = callingUser(context).id;
  // The client's fields are spread first, so it cannot choose the id, the user or the time of its
  // feedback.
  context.db.insert('feedback', { ...feedback, id, userId, created: context.clock.now() });
  return { id };
}

export const profileResolvers = {
  Mutation: {
    editCurrentUserV3: editProfile,
    changeUsername,
    changeNation: (_root, { nation }: { nation: string }, context) =>
      changeFavourite(context, 'nation', nation),
    changeClub: (_root, { club }: { club: string }, context) => changeFavourite(context, 'club', club),
    // The client can't verify itself: `true` is stored only if the caller's account is verified
    // too. `false` is stored in either case.
    setEmailVerified: (_root, { verified }: { verified: boolean }, context) =>
      changeCaller(context, 'emailVerified = :verified', { verified: verified && context.caller.verified }),
    // Keeps the first registration time, however often the mutation is called.
    setUserRegistered: (_root, _args, context) =>
      changeCaller(context, 'registered = coalesce(registered, :now)', { now: context.clock.now() }),
    addUserInstanceV2: saveDevice,
    addFeedback,
  },
} satisfies Resolvers;
