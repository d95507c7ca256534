import { authClient } from './signIn/auth';
import { openLiveSocket } from './liveSocket';
import type { RecordValue } from './protocol';
import { BackendError, NO_ANSWER } from './serverCall';

/** The live records, as far as the signed-in user may see them. An empty path has the value null. */
export class LiveRecords {
  readonly #waits = new Set<(reason: BackendError) => void>();

  async read(path: string): Promise<RecordValue> {
    return (await authClient.call('/records/read', { path })).value;
  }

  async write(path: string, value: RecordValue): Promise<void> {
    await authClient.call('/records/write', { path, value });
  }

  async merge(path: string, value: Record<string, RecordValue>): Promise<void> {
    await authClient.call('/records/merge', { path, value });
  }

  async remove(path: string): Promise<void> {
    await authClient.call('/records/remove', { path });
  }

  /** If several clients write at once, exactly one commits. `value` is what the path holds afterwards. */
  writeIfEmpty(path: string, value: RecordValue): Promise<{ committed: boolean; value: RecordValue }> {
    return authClient.call('/records/swap', { path, expected: null, value });
  }

  /** Resolves when the path has the awaited value. */
  waitFor(path: string, awaited: RecordValue, timeLimit: number): Promise<void> {
    return new Promise((resolve, reject) => {
      const end = (reason?: BackendError) => {
        this.#waits.delete(end);
        clearTimeout(timer);
        closeSocket();
        if (reason) reject(reason);
        else resolve();
      };
      const timer = setTimeout(
        () => end(new BackendError(NO_ANSWER, `Waited in vain for ${path}`)),
        timeLimit,
      );
      const closeSocket = openLiveSocket([{ type: 'listen', id: 1, path }], (event) => {
        if (event.type === 'value' && event.value === awaited) end();
        if (event.type === 'refused') end(new BackendError(event.code, event.message));
      });
      this.#waits.add(end);
    });
  }

  /** Fails every wait that is still open. */
  close(): void {
    for (const end of this.#waits) end(new BackendError('auth/user-token-expired', 'Signed out.'));
  }
}
