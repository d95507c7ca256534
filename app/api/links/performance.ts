import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { startTrace } from '../../platform/tracking/performanceTraces';

/** Measures how long each operation takes, from the first attempt to the response. */
export const createFPMLink = () =>
  new ApolloLink((operation, forward) => {
    const trace = startTrace(`graphql/${operation.operationName}`);
    return forward(operation).pipe(tap(() => trace.stop()));
  });
