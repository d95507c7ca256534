import { ApolloLink } from '@apollo/client';
import { observable, runInAction } from 'mobx';
import { tap } from 'rxjs';

/** The response takes a while, and its `date` header has no fractions of a second. */
const TOLERANCE_MS = 2000;

/** How far the device's clock is ahead of the server's, in ms. 0 until the first response. */
export const clockSkew = observable.box(0);

export const createClockLink = () =>
  new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap(() => {
        const { response } = operation.getContext() as { response?: Response };
        const ahead = Date.now() - Date.parse(response?.headers.get('date') ?? '');
        if (Math.abs(ahead - clockSkew.get()) > TOLERANCE_MS) runInAction(() => clockSkew.set(ahead));
      }),
    ),
  );
