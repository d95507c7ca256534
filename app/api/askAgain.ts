import { type ApolloClient, type DocumentNode, NetworkStatus } from '@apollo/client';
import { filter, firstValueFrom } from 'rxjs';

import { logCatch } from '../core/errors/logError';

/**
 * To be called after a change that the query's list must show. Where the list is still on its way, the server may
 * have answered before the change, and that answer would wipe it from the screen. So it is asked for once more.
 */
export function askAgainIfLoading(client: ApolloClient, query: DocumentNode): void {
  for (const request of client.getObservableQueries()) {
    if (request.options.query !== query) continue;
    if (request.getCurrentResult().networkStatus !== NetworkStatus.loading) continue;
    const answered = request.pipe(filter(({ networkStatus }) => networkStatus >= NetworkStatus.ready));
    firstValueFrom(answered)
      .then(() => request.refetch())
      .catch(logCatch('Refetch'));
  }
}
