import { afterAll, beforeEach } from 'vitest';

import { startTestServer, type TestServer } from './testServer.ts';

/** One server for a file of tests, as new before each of them. */
export async function serverForEachTest(...options: Parameters<typeof startTestServer>): Promise<TestServer> {
  const server = await startTestServer(...options);
  beforeEach(server.reset);
  afterAll(server.close);
  return server;
}
