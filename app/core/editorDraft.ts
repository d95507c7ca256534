import { withFolder, withoutFolder } from '../platform/files/storedNames';
import { sessionUserId } from '../platform/backend/signIn/session';
import { StoredValue } from './storage';

type Drafts = { [owner: string]: string[] | undefined };

const isByOwner = (value: unknown) =>
  typeof value === 'object' && value !== null && Object.values(value).every(Array.isArray);

/**
 * Drafts by user id. The first in each list is that of the open editor. A guest's drafts are stored under "",
 * and the account to which the guest signs in takes them over.
 */
const drafts = new StoredValue<Drafts>('editorState', () => ({}), isByOwner);

/** The guest's drafts come first: the user has just left them to sign in. */
function draftsOf(uid = sessionUserId() ?? 'nobody'): string[] {
  const { '': asGuest = [], [uid]: asMember = [] } = drafts.get();
  return [...asGuest, ...asMember];
}

const setDraftsOf = (uid: string, texts: string[]): void =>
  drafts.update((all) => ({ ...all, '': undefined, [uid]: texts.some(Boolean) ? texts : undefined }));

/** Stores the editor's unfinished posts as texts. It lies in `core` since a sign-out deletes some of them. */
export const editorDraft = {
  write: (text = '', owner = ''): void =>
    drafts.update((all) => ({ ...all, [owner]: [withoutFolder(text), ...(all[owner] ?? []).slice(1)] })),

  /** Returns an empty string when this user has no draft. */
  read: (uid?: string): string => withFolder(draftsOf(uid).find(Boolean) ?? ''),

  readAll: (): string => Object.values(drafts.get()).join(),

  /** Returns the user's first draft and removes it. The next call returns the other one. */
  take(): string {
    const [text = '', ...others] = draftsOf().filter(Boolean);
    setDraftsOf(sessionUserId() ?? '', ['', ...others]);
    return withFolder(text);
  },

  /**
   * Moves the guest's drafts to the user who leaves, or the next user would be offered them. Deletes all of
   * them if this user can't return.
   */
  onUserLeft: (uid: string, canReturn: boolean): void => setDraftsOf(uid, canReturn ? draftsOf(uid) : []),
};
