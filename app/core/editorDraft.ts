import { withFolder, withoutFolder } from '../platform/files/storedNames';
import { getString, setString } from './storage';

const TEXT_KEY = 'editorState';
const OWNER_KEY = 'editorStateOwner';

/** The text of the editor's unfinished post. It lies here because posting and signing out end it too. */
export const editorDraft = {
  /** A guest's has no owner: he may go on with it under the account he signs in to. */
  write(text: string, owner = ''): void {
    setString(OWNER_KEY, owner);
    setString(TEXT_KEY, withoutFolder(text));
  },

  /** Empty when there is none for this user. */
  read(uid: string | undefined): string {
    const owner = getString(OWNER_KEY);
    return owner && owner !== uid ? '' : withFolder(getString(TEXT_KEY));
  },

  /** Whoever it belongs to. */
  readAnyones: (): string => getString(TEXT_KEY),

  clear: (): void => editorDraft.write(''),
};
