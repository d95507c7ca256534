import { ApiClient } from '../api/ApiClient';
import { ADD_IMPRESSIONS } from '../api/documents/feed';
import { logFeedImpression } from '../core/analytics';
import { logError } from '../core/errors/logError';
import { appState } from '../platform/device/appState';

interface SeenPost {
  isVisible: boolean;
  /** When the post last became visible or hidden. */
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

/** Measures how long each post is on screen, and sends the times to the server in batches. */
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
    const visibleMs = last?.isVisible && !isVisible ? this.#visibleTime(last.timestamp, timestamp) : 0;
    this.seenPosts.set(id, { isVisible, timestamp, totalTime: (last?.totalTime ?? 0) + visibleMs });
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

  /** Never rejects. A batch that fails is dropped. */
  async upload(): Promise<void> {
    if (this.uploading) return;
    // Set first, because the next line marks posts again, which could start the upload over and over.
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

  /** Returns the time on screen, without the time in which the list was loading. */
  #visibleTime(from: number, to: number): number {
    const { loadingStartTime: start, loadingEndTime: end } = this;
    const waited = from < start && start <= end && end < to ? end - start : 0;
    return to - from - waited;
  }
}
