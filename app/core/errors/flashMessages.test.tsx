// @vitest-environment happy-dom
import { CombinedGraphQLErrors } from '@apollo/client';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { tr } from '../../i18n/tr';
import { crashLog } from '../../platform/tracking/crashLog';
import { BackendError } from '../../platform/backend/serverCall';
import { haptics } from '../../platform/device/haptics';
import { AsyncTaskComponent } from './AsyncTaskComponent';
import { flashBar } from './flashBar';
import { showError, showInfo, showKoviraError, showSuccess } from './flashMessages';
import { fromGraphQLError, KoviraError, type ErrorDomain } from './KoviraError';
import { showOpUI } from './showOutcome';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
const recorded = vi.spyOn(crashLog, 'record').mockImplementation(() => {});
const played = vi.spyOn(haptics, 'play');

beforeEach(() => {
  vi.clearAllMocks();
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

test("a failed request never shows the server's words", () => {
  const refusal = new CombinedGraphQLErrors({ errors: [{ message: 'SQL failed' }] });
  const common = { domain: 'api', name: 'api', message: tr('errors.tryAgain') };
  expect(fromGraphQLError(refusal)).toEqual({ ...common, code: 'GraphQLError' });
  expect(fromGraphQLError(new TypeError('Failed to fetch'))).toEqual({ ...common, code: 'TypeError' });
  expect(fromGraphQLError(undefined)).toBeUndefined();
});

test('if trying again cannot help, the message says what can', () => {
  const gone = new CombinedGraphQLErrors({ errors: [{ message: 'Gone', extensions: { code: 'GONE' } }] });
  expect(fromGraphQLError(gone).message).toBe(tr('errors.gone'));
  showError('Ooops', 'Again', new BackendError('too-large', ''));
  expect(flashBar.current()?.description).toBe(tr('errors.tooLarge'));
  showError('Ooops', 'Again', new BackendError('unavailable', ''));
  expect(flashBar.current()?.description).toBe('Again');
});

test.each([
  ['A', 'B', undefined, { message: 'A', description: 'B', duration: 3000 }],
  ['A', undefined, 5000, { message: 'Info', description: 'A', duration: 5000 }],
  ['', 'B', 0, { message: 'Info', description: undefined, duration: 0 }],
])('showInfo(%j, %j, %j)', (title, text, duration, expected) => {
  showInfo(title, text, duration);
  expect(flashBar.current()).toMatchObject({ type: 'info', ...expected });
});

test('a message that replaces another gets its own full time', () => {
  showInfo('First', 'x', 1000);
  vi.advanceTimersByTime(900);
  showInfo('Second', 'x', 1000);
  vi.advanceTimersByTime(999);
  expect(flashBar.current()?.message).toBe('Second');
  vi.advanceTimersByTime(1);
  expect(flashBar.current()).toBeUndefined();
});

test('an error is recorded only with a failure, and only success vibrates', () => {
  const failure = new Error('disk');
  showError('Plain', 'text');
  showError('Failed', 'text', failure);
  showSuccess('Saved');
  expect(recorded.mock.calls).toEqual([['Failed', failure]]);
  expect(played.mock.calls).toEqual([['notificationSuccess']]);
});

test.each([
  ['api', tr('errors.serverTitle')],
  ['auth', tr('errors.serverTitle')],
  ['common', tr('errors.commonTitle')],
  ['other', ''],
])('an error of the domain %s is recorded once and shown under %j', (domain, message) => {
  showKoviraError(new KoviraError(domain as ErrorDomain, 'No luck'));
  expect(flashBar.current()).toMatchObject({ type: 'danger', message, description: 'No luck' });
  expect(recorded.mock.calls).toEqual([[domain, new Error('No luck')]]);
  expect(played.mock.calls).toEqual([['notificationError']]);
});

test('showOpUI shows both outcomes', async () => {
  showOpUI(Promise.resolve());
  await vi.advanceTimersByTimeAsync(0);
  expect(flashBar.current()).toMatchObject({ type: 'success', message: 'Done' });
  showOpUI(Promise.reject('refused'));
  await vi.advanceTimersByTimeAsync(0);
  expect(flashBar.current()).toMatchObject({ type: 'danger', description: tr('errors.tryAgain') });
  expect(recorded.mock.calls).toEqual([[tr('errors.commonTitle'), 'refused']]);
});

test("a screen's error is shown when it appears, also at the first render, and not again", () => {
  const root = createRoot(document.createElement('div'));
  const [first, second] = [new KoviraError('api', 'same'), new KoviraError('api', 'same')];
  const counts = [first, first, second, undefined, second].map((error) => {
    act(() => root.render(<AsyncTaskComponent error={error} />));
    return recorded.mock.calls.length;
  });
  expect(counts).toEqual([1, 1, 2, 2, 3]);
});
