// @vitest-environment happy-dom
import { useState } from 'react';
import { expect, test, vi } from 'vitest';

import { draw } from '../../ui/testDrawing';
import { announceOnline } from '../backend/retry';
import { useRetry } from './useRetry';

const away = () => Promise.reject(new TypeError('Failed to fetch'));
const respond = (status: number) => async () => new Response(null, { status });

test.each([
  ['was missing only because the server was down is loaded again', [away, respond(503), respond(200)], 1],
  ['does not exist is requested once', [respond(404), respond(200)], 0],
  ['exists but can not be shown is retried once', [respond(200), respond(200)], 1],
])('a picture that %s', async (_, responses, retries) => {
  const fetched = vi.spyOn(globalThis, 'fetch').mockImplementation(respond(200));
  for (const response of responses) fetched.mockImplementationOnce(response);
  const retry = vi.fn();
  function Broken() {
    const [failed, setFailed] = useState<string | undefined>('https://pictures.test/face.png');
    useRetry(failed, () => {
      retry();
      setFailed(undefined);
      setTimeout(() => setFailed('https://pictures.test/face.png'));
    });
    return null;
  }
  draw(<Broken />);
  for (let time = 0; time < 6; time++) {
    await new Promise((resolve) => setTimeout(resolve, 5));
    announceOnline();
  }
  expect(retry).toHaveBeenCalledTimes(retries);
  fetched.mockRestore();
});
