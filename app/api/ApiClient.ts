import { ApolloClient, InMemoryCache } from '@apollo/client';

import { logCatch } from '../core/errors/logError';
import { rootStore } from '../core/rootStore';
import { authClient } from '../platform/backend/signIn/auth';
import { appState } from '../platform/device/appState';
import { activeQueries } from './activeQueries';
import { cacheIdOf } from './cacheIds';
import { CachePersistor } from './CachePersistor';
import { refetchWhenOnline } from './refetchActive';
import { createRequestChain } from './requestChain';

/** The app's GraphQL client. */
export class ApiClient {
  static readonly cache = new InMemoryCache({ dataIdFromObject: cacheIdOf });
  static readonly persistor = new CachePersistor(ApiClient.cache);

  private static myInstance: ApolloClient | undefined;
  private static refreshToken: (() => Promise<string>) | undefined;
  private static cachedUserId: string | undefined;

  /** Called once at start. */
  static setUp({ refreshToken }: { refreshToken: () => Promise<string> }): void {
    ApiClient.refreshToken = refreshToken;
  }

  static getInstance(): ApolloClient {
    if (ApiClient.myInstance) return ApiClient.myInstance;
    const { refreshToken } = ApiClient;
    if (!refreshToken) throw new Error('ApiClient.setUp must be called first');
    const onOutOfSync = () => refetchWhenOnline(client);
    const link = createRequestChain(() => rootStore.auth, refreshToken, onOutOfSync);
    const client = (ApiClient.myInstance = new ApolloClient({ cache: ApiClient.cache, link }));
    keepStoredCopy(ApiClient.persistor, client);
    return client;
  }

  /** Reads the stored copy back into the cache. */
  static persistCache(): Promise<void> {
    return ApiClient.persistor.restore();
  }

  /** Deletes the cache of any other user, in memory and on the device. */
  static async reserveCacheFor(uid: string): Promise<void> {
    const previous = ApiClient.cachedUserId;
    ApiClient.cachedUserId = uid;
    if (previous !== undefined && previous !== uid) await ApiClient.getInstance().clearStore();
    await ApiClient.persistor.reserveFor(uid).catch(logCatch('Unable to delete the stored cache'));
  }
}

function keepStoredCopy(persistor: CachePersistor, client: ApolloClient): void {
  const { auth } = rootStore;
  appState.onChange((state) => {
    if (state !== 'background') return;
    // The system first ends the background apps that use most memory.
    ApiClient.cache.gc({ resetResultCache: true });
    // Before the stored copy has been read, an empty cache would overwrite it.
    if (auth.registrationCompleted)
      persistor.persist(activeQueries(client)).catch(logCatch('Unable to store the cache'));
  });
  // Also when the server has ended the session since the last start. While offline, the copy stays.
  void authClient.watchUser(
    (user) => user || persistor.purge().catch(logCatch('Unable to delete the stored cache')),
  );
}
