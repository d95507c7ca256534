import { ApolloClient, ApolloLink, execute, InMemoryCache } from '@apollo/client';
import { NEVER } from 'rxjs';
import { expect, onTestFinished, test, vi } from 'vitest';

import type { AppStateStatus } from '../../platform/device/appState';
import { Listeners } from '../../platform/Listeners';
import { CHANGE_NATION } from '../documents/users';
import { createMutationQueueLink } from './mutationQueue';

const appStates = vi.hoisted(() => ({ onChange: vi.fn() }));
vi.mock('../../platform/device/appState', () => ({ appState: appStates }));
const appChanges = new Listeners<AppStateStatus>();
appStates.onChange.mockImplementation(appChanges.add);

test('a mutation that is under way when the user leaves the app is not overtaken by the next', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const send = vi.fn(() => NEVER);
  const link = ApolloLink.from([createMutationQueueLink(), new ApolloLink(send)]);
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  for (const nation of ['14', '18'])
    execute(link, { query: CHANGE_NATION, variables: { nation } }, { client }).subscribe();
  await vi.advanceTimersByTimeAsync(0);
  appChanges.emit('background');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(send).toHaveBeenCalledOnce();
  appChanges.emit('active');
  await vi.advanceTimersByTimeAsync(21_000);
  expect(send).toHaveBeenCalledTimes(2);
});
