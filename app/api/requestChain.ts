import { ApolloLink, HttpLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';

import { urls } from '../platform/backend/urls';
import { createAuthorLink } from './links/author';
import { createEmptyListsLink } from './links/emptyLists';
import { type Caller, createHeadersLink } from './links/headers';
import { createIdempotencyLink } from './links/idempotency';
import { createMutationQueueLink } from './links/mutationQueue';
import { createOutOfSyncLink } from './links/outOfSync';
import { createFPMLink } from './links/performance';
import { createClockLink } from './links/serverClock';
import { createStaleResponseLink } from './links/staleResponses';
import { createTimeoutLink } from './links/timeout';
import { createToggleLink } from './links/toggles';
import { createRefreshLink } from './links/tokenRefresh';
import { createWholeListsLink } from './links/wholeLists';

/** Each request passes these Apollo links from top to bottom, and its response from bottom to top. */
export function createRequestChain(
  caller: () => Caller,
  refreshToken: () => Promise<unknown>,
  onOutOfSync = () => {},
): ApolloLink {
  const mutations = ApolloLink.from([
    // Sends one at a time. Otherwise the first of two choices could arrive last and win.
    createMutationQueueLink(),
    // Above the idempotency link: with the first request's key, the second toggle would get the first
    // response again.
    createToggleLink(),
    // Retries. All attempts together are one entry of the queue.
    createIdempotencyLink(),
  ]);
  const queries = ApolloLink.from([
    // Fetches a list as far as it is shown, so that nobody is thrown back to the top.
    createWholeListsLink(),
    // Refetches after a mutation: the older response would undo it on screen.
    createStaleResponseLink(),
    // Below the refetching, so that each request has its own timeout.
    createTimeoutLink(),
  ]);
  return ApolloLink.from([
    // Above the retries, so that it measures all attempts together.
    createFPMLink(),
    // Above everything that waits, so that it remembers the user who made the request.
    createAuthorLink(),
    // Above the retries: a failure that gets here is final.
    createOutOfSyncLink(onOutOfSync),
    ApolloLink.split(({ operationType }) => operationType === OperationTypeNode.MUTATION, mutations, queries),
    // Above the headers, so that the second request carries the new token.
    createRefreshLink(refreshToken),
    createHeadersLink(caller),
    // Replaces null by an empty list.
    createEmptyListsLink(),
    // Last, where the HTTP response with the server's date can be read.
    createClockLink(),
    new HttpLink({ uri: () => urls.graphql }),
  ]);
}
