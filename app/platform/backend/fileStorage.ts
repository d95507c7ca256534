import { urls } from './urls';
import { expectOk } from './expectOk';
import { withRetry } from './retry';
import { filePath, type Bucket, type UploadResponse } from './protocol';
import { authorizedFetch, onlyAsThisUser } from './signIn/session';
import { withHeartbeat } from './withHeartbeat';

const RESPONSE_TIMEOUT = 60_000;
/** The slowest connection that is still worth waiting for. */
const MIN_BYTES_PER_SECOND = 25_000;
const RETRY_FOR_MS = 30_000;

export interface StorageRef {
  bucket: Bucket;
  /** The folders and the file's name. A name may contain "/". */
  names: readonly string[];
}

export const fileStorage = {
  /** Resolves with the URL from which everyone can download the file. */
  async upload({ bucket, names }: StorageRef, bytes: Uint8Array<ArrayBuffer>): Promise<string> {
    // URL parsers resolve "." and ".." even when they are encoded, so they would lead out of the folder.
    if (names.some((name) => /^\.{0,2}$/.test(name))) throw new Error(`Not a file name: ${names.join('/')}`);
    const host = bucket === 'posts' ? urls.postsBucket : urls.server;
    const timeLimit = RESPONSE_TIMEOUT + (bytes.length / MIN_BYTES_PER_SECOND) * 1000;
    const checkUser = onlyAsThisUser();
    const put = (signal: AbortSignal) => {
      checkUser();
      return authorizedFetch(host + filePath(bucket, names), {
        method: 'PUT',
        // Android sends no body without a type. The server detects the real type from the bytes.
        headers: { 'content-type': 'application/octet-stream' },
        body: bytes,
        signal,
      });
    };
    const response = await withRetry(RETRY_FOR_MS, () => withHeartbeat(timeLimit, put));
    // Without this check the next user would get what the file is for, such as a post.
    checkUser();
    const body: UploadResponse = await expectOk(response).json();
    return body.url;
  },
};
