import { afterAll, beforeEach } from 'vitest';

import { startTestServer, type TestServer } from './testServer.ts';

/** Starts one server for a test file, and resets it before each test. */
export async function serverForEachTest(...options: Parameters<typeof startTestServer>): Promise<TestServer> {
  const server = await startTestServer(...options);
  beforeEach(server.reset);
  afterAll(server.close);
  return server;
}
