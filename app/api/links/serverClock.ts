import { ApolloLink } from '@apollo/client';
import { observable, runInAction } from 'mobx';
import { tap } from 'rxjs';

/** An answer is under way for a while, and tells its time in whole seconds. */
const CLOSE_ENOUGH_MS = 2000;

/** By how many milliseconds the device's clock is ahead of the server's. 0 until an answer has told the server's time. */
export const clockSkew = observable.box(0);

export const createClockLink = () =>
  new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap(() => {
        const { response } = operation.getContext() as { response?: Response };
        const ahead = Date.now() - Date.parse(response?.headers.get('date') ?? '');
        if (Math.abs(ahead - clockSkew.get()) > CLOSE_ENOUGH_MS) runInAction(() => clockSkew.set(ahead));
      }),
    ),
  );
