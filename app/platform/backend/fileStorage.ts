import { urls } from './urls';
import { expectOk } from './expectOk';
import { withRetry } from './retry';
import { filePath, type Bucket, type UploadResponse } from './protocol';
import { authorizedFetch, onlyAsThisUser } from './signIn/session';
import { withHeartbeat } from './withHeartbeat';

const ANSWER_TIME_LIMIT = 60_000;
/** Of a connection that is slow, but still gets a file through. */
const MIN_BYTES_PER_SECOND = 25_000;
const RETRY_FOR_MS = 30_000;

export interface StorageRef {
  bucket: Bucket;
  /** The folders and the file's name. Whatever a name holds, "/" too, it stays one name. */
  names: readonly string[];
}

export const fileStorage = {
  /** Resolves with the address under which everyone can download the file. */
  async upload({ bucket, names }: StorageRef, bytes: Uint8Array<ArrayBuffer>): Promise<string> {
    // No encoding hides these from the address parser, which would climb out of the folder.
    if (names.some((name) => /^\.{0,2}$/.test(name))) throw new Error(`Not a file name: ${names.join('/')}`);
    const host = bucket === 'posts' ? urls.postsBucket : urls.server;
    const timeLimit = ANSWER_TIME_LIMIT + (bytes.length / MIN_BYTES_PER_SECOND) * 1000;
    const checkUser = onlyAsThisUser();
    const put = (signal: AbortSignal) => {
      checkUser();
      return authorizedFetch(host + filePath(bucket, names), {
        method: 'PUT',
        // Android sends no body without a type; the server tells the real one from the bytes.
        headers: { 'content-type': 'application/octet-stream' },
        body: bytes,
        signal,
      });
    };
    const response = await withRetry(RETRY_FOR_MS, () => withHeartbeat(timeLimit, put));
    // What the file is for, such as a post, would else become the next user's.
    checkUser();
    const answer: UploadResponse = await expectOk(response).json();
    return answer.url;
  },
};
