import { nextPress } from '../dialogs/browserDialogs';
import { mediaFailures } from './PickedMedia';

/** "refused" if the browser can't share this, or if the user's click was too long ago. */
export async function openShareSheet(data: ShareData): Promise<'shared' | 'closed' | 'refused'> {
  if (!navigator.canShare?.(data)) return 'refused';
  const sharing = navigator.share(data).then(
    () => 'shared' as const,
    (error: Error) => (error.name === 'AbortError' ? 'closed' : 'refused'),
  );
  // Safari before 16.4 doesn't always report the end, and the editor would stay busy.
  return Promise.race([sharing, nextPress().then(() => 'closed' as const)]);
}

/** Returns false if the file can't be shared. Rejects if the user closes the sheet. */
export async function tryToShareFile(file: File, title?: string): Promise<boolean> {
  const outcome = await openShareSheet({ files: [file], title });
  if (outcome === 'closed') throw new Error(mediaFailures.cancelled);
  return outcome === 'shared';
}
