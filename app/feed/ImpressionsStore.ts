import { ApiClient } from '../api/ApiClient';
import { ADD_IMPRESSIONS } from '../api/documents/feed';
import { logFeedImpression } from '../core/analytics';
import { logError } from '../core/errors/logError';
import { appState } from '../platform/device/appState';

interface SeenPost {
  isVisible: boolean;
  /** Of the last mark. */
  timestamp: number;
  totalTime: number;
}

type Send = (data: { id: string; spentTime: number }[]) => Promise<unknown>;

const sendToServer: Send = (data) =>
  ApiClient.getInstance().mutate({
    mutation: ADD_IMPRESSIONS,
    variables: { data },
    context: { silent: true },
  });

const MAX_POSTS_HELD = 20;

/** Adds up how long each post was on screen, and tells the server in batches. */
export class ImpressionsStore {
  readonly seenPosts = new Map<string, SeenPost>();
  uploading = false;
  loadingStartTime = 0;
  loadingEndTime = 0;

  readonly #send: Send;

  constructor(send = sendToServer, app: Pick<typeof appState, 'onChange'> = appState) {
    this.#send = send;
    app.onChange((state) => state !== 'active' && void this.upload());
  }

  addPost(id: string, isVisible: boolean, timestamp = Date.now()): void {
    const last = this.seenPosts.get(id);
    const looked = last?.isVisible && !isVisible ? this.#timeLooked(last.timestamp, timestamp) : 0;
    this.seenPosts.set(id, { isVisible, timestamp, totalTime: (last?.totalTime ?? 0) + looked });
    if (this.seenPosts.size > MAX_POSTS_HELD) void this.upload();
  }

  stopLookingAtLatestPost(): void {
    for (const [id, { isVisible }] of this.seenPosts) if (isVisible) this.addPost(id, false);
  }

  startLoading(): void {
    this.loadingStartTime = Date.now();
  }

  stopLoading(): void {
    this.loadingEndTime = Date.now();
  }

  /** Never fails. A batch that doesn't get through is dropped. */
  async upload(): Promise<void> {
    if (this.uploading) return;
    // First, or the marks that close the visible posts would start the upload again without end.
    this.uploading = true;
    this.stopLookingAtLatestPost();
    const batch = [...this.seenPosts].map(([id, { totalTime }]) => ({
      id,
      spentTime: Math.round(totalTime),
    }));
    this.seenPosts.clear();
    try {
      if (batch.length === 0) return;
      await this.#send(batch);
      logFeedImpression(batch.length);
    } catch (failure) {
      logError('Upload impressions', failure);
    } finally {
      this.uploading = false;
    }
  }

  /** Waiting for a list to load is not looking. */
  #timeLooked(from: number, to: number): number {
    const { loadingStartTime: start, loadingEndTime: end } = this;
    const waited = from < start && start <= end && end < to ? end - start : 0;
    return to - from - waited;
  }
}
