import { withFolder, withoutFolder } from '../platform/files/storedNames';
import { sessionUserId } from '../platform/backend/signIn/session';
import { StoredValue } from './storage';

type Drafts = { [owner: string]: string[] | undefined };

const isByOwner = (value: unknown) =>
  typeof value === 'object' && value !== null && Object.values(value).every(Array.isArray);

/**
 * By their authors' ids, and of each the open editor's first. A guest's have no id: he goes on with them under the
 * account he signs in to.
 */
const drafts = new StoredValue<Drafts>('editorState', () => ({}), isByOwner);

/** What he began as a guest comes first: he has just left it to sign in. */
function draftsOf(uid = sessionUserId() ?? 'nobody'): string[] {
  const { '': asGuest = [], [uid]: asMember = [] } = drafts.get();
  return [...asGuest, ...asMember];
}

const setDraftsOf = (uid: string, texts: string[]): void =>
  drafts.update((all) => ({ ...all, '': undefined, [uid]: texts.some(Boolean) ? texts : undefined }));

/** The texts of the editor's unfinished posts. They lie here because signing out ends some of them. */
export const editorDraft = {
  write: (text = '', owner = ''): void =>
    drafts.update((all) => ({ ...all, [owner]: [withoutFolder(text), ...(all[owner] ?? []).slice(1)] })),

  /** Empty when there is none for this user. */
  read: (uid?: string): string => withFolder(draftsOf(uid).find(Boolean) ?? ''),

  readAnyones: (): string => Object.values(drafts.get()).join(),

  /** What is read is gone from here, and his other one is next. */
  take(): string {
    const [text = '', ...others] = draftsOf().filter(Boolean);
    setDraftsOf(sessionUserId() ?? '', ['', ...others]);
    return withFolder(text);
  },

  /** What a member began as a guest becomes his own, or the next user would be offered it. */
  onUserLeft: (uid: string, canReturn: boolean): void => setDraftsOf(uid, canReturn ? draftsOf(uid) : []),
};
