import { ApolloLink } from '@apollo/client';
import { timeout } from 'rxjs';

/** Files are uploaded and downloaded elsewhere, so every response is short. */
const RESPONSE_TIMEOUT = 20_000;

/** Without it, a server that accepts a request and never responds would leave the spinner on screen. */
export const createTimeoutLink = () =>
  new ApolloLink((operation, forward) => forward(operation).pipe(timeout({ first: RESPONSE_TIMEOUT })));
