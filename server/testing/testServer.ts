import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { hashPassword } from '../accounts/secrets.ts';
import { startSession } from '../accounts/signIn.ts';
import type { Faults } from '../control/Faults.ts';
import type { RouteOptions } from '../routes.ts';
import type { Services } from '../Services.ts';
import { startServer } from '../startServer.ts';
import { requireUser } from '../users/users.ts';
import { TestUser } from './TestUser.ts';
import { Visitor } from './Visitor.ts';

/** The password of all users that `addUser` adds, except anonymous ones. */
export const TEST_PASSWORD = 'offside-trap-9';

export type UserKind = 'anonymous' | 'unverified' | 'verified';

export interface TestServer {
  url: string;
  /** `services.clock.set` changes the time, `services.settings.write` the remote settings. */
  services: Services;
  faults: Faults;
  /** The lines that the server would write to the console. */
  logged: string[];
  /** A client that is not signed in. */
  stranger: Visitor;
  /** Adds a user with a user name, and signs them in. */
  addUser(kind?: UserKind, username?: string): Promise<TestUser>;
  /** Signs in an existing user, such as one from the seed data. */
  signInAs(userId: string): TestUser;
  /** Returns the link in the newest mail to this address that has one. */
  mailedLink(to: string): string | undefined;
  dropSockets(): void;
  /** Turns on ads, which are off by default. Call it before the app starts. */
  serveAds(): void;
  /** Restores data, clock and settings as they were at the start, and removes faults. */
  reset(): Promise<void>;
  close(): Promise<void>;
}

let testPasswordHash: Promise<string> | undefined;

/** Starts a real server on a free port, with its own data folder. */
export async function startTestServer(options: RouteOptions & { seed?: boolean } = {}): Promise<TestServer> {
  const dataFolder = await mkdtemp(join(tmpdir(), 'kovira-test-'));
  const logged: string[] = [];
  const log = (line: string) => void logged.push(line);
  const server = await startServer({ seed: false, ...options, port: 0, dataFolder, forTests: true, log });
  const { url, services } = server;
  const control = server.control!;
  let usersAdded = 0;

  async function addUser(kind: UserKind = 'verified', username = `tester_${++usersAdded}`) {
    const anon = kind === 'anonymous';
    const email = anon ? null : `${username.toLowerCase()}@mail.example`;
    const emailVerified = kind === 'verified';
    const passwordHash = await (testPasswordHash ??= hashPassword(TEST_PASSWORD));
    const uid = services.accounts.create(email ? { email, emailVerified, passwordHash } : undefined);
    const user = new TestUser(url, startSession(services, uid), username);
    await user.call('/records/write', { path: `users/${uid}`, value: { uid, email, anon, username } });
    services.db.run('UPDATE users SET emailVerified = :emailVerified WHERE id = :uid', {
      uid,
      emailVerified,
    });
    return user;
  }

  return {
    url,
    services,
    faults: control.faults,
    logged,
    stranger: new Visitor(url),
    addUser,
    signInAs: (id) => new TestUser(url, startSession(services, id), requireUser(services.db, id).username),
    mailedLink(to) {
      const mail = services.emails.latest().find((mail) => mail.to === to && mail.linkPath);
      return mail && url + mail.linkPath;
    },
    dropSockets: control.dropSockets,
    serveAds: () => void (control.servesAds = true),
    async reset() {
      await control.reset();
      logged.length = 0;
    },
    async close() {
      await server.close();
      await rm(dataFolder, { recursive: true, force: true, maxRetries: 3 });
    },
  };
}
