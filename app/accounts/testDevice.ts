import { afterAll, afterEach, beforeAll, onTestFinished, vi } from 'vitest';

import {
  startTestServer,
  TEST_PASSWORD,
  type TestServer,
  type UserKind,
} from '../../server/testing/testServer';
import type { AppStateStatus } from '../platform/device/appState';
import { Listeners } from '../platform/Listeners';

/** Set by `runTestServer`. */
export let server: TestServer;

export function runTestServer(): void {
  beforeAll(async () => {
    server = await startTestServer();
    vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
    // Compiles the app. On a busy machine that takes seconds, and the first test would time out.
    await import('../RootStore');
  });
  afterEach(() => server.faults.clear());
  afterAll(() => server.close());
}

/** Mocks the device's storage, app state and provider dialog. */
function fakeDevice(disk: Map<string, string>, online: boolean) {
  const storage = {
    getItem: async (key: string) => disk.get(key) ?? null,
    setItem: async (key: string, text: string) => void disk.set(key, text),
    removeItem: async (key: string) => void disk.delete(key),
  };
  const syncTexts = {
    get: (key: string) => disk.get(key),
    set: (key: string, text: string) => disk.set(key, text),
    remove: (key: string) => disk.delete(key),
    keys: () => [...disk.keys()],
    onChangeElsewhere() {},
  };
  const stateChanges = new Listeners<AppStateStatus>();
  let state: AppStateStatus = 'active';
  const appState = {
    current: () => state,
    onChange: stateChanges.add,
    watch(listener: (state: AppStateStatus) => void) {
      queueMicrotask(() => listener(state));
      return stateChanges.add(listener);
    },
  };
  const askForTicket = vi.fn<() => Promise<string | undefined>>();
  const logged: string[] = [];

  vi.doMock('../platform/storage/secureStorage', () => ({
    secureStorage: { ...storage, onChangeElsewhere() {} },
  }));
  vi.doMock('../platform/storage/asyncStorage', () => ({ asyncStorage: storage }));
  vi.doMock('../platform/storage/syncTexts', () => ({ syncTexts }));
  vi.doMock('../platform/device/appState', () => ({ appState }));
  vi.doMock('../platform/device/network', () => ({
    network: { isConnected: async () => online, watch() {} },
  }));
  vi.doMock('../platform/otherApps/deepLinks', () => ({
    deepLinks: { takeLaunching: async () => undefined, onOpen: () => () => {} },
  }));
  vi.doMock('../platform/backend/signIn/providerSignIn', () => ({ providerSignIn: { askForTicket } }));
  vi.doMock('../platform/tracking/crashLog', () => ({
    crashLog: { record: (context: string) => logged.push(context), async setUserId() {} },
  }));
  const setAppState = (next: AppStateStatus) => stateChanges.emit((state = next));
  return { disk, askForTicket, logged, setAppState };
}

interface LaunchOptions {
  /** An earlier run of the app on this device. */
  after?: { disk: Map<string, string> };
  online?: boolean;
}

/** Starts the app without its screens, connected to the test server. Resolves when the splash ends. */
export async function launchApp({ after, online = true }: LaunchOptions = {}) {
  vi.resetModules();
  const device = fakeDevice(new Map(after?.disk), online);
  const { RootStore } = await import('../RootStore');
  const { setRootStore } = await import('../core/rootStore');
  const { editorDraft } = await import('../core/editorDraft');
  const { textDrafts } = await import('../outbox/textDrafts');
  const { flashBar } = await import('../core/errors/flashBar');
  const { ApiClient } = await import('../api/ApiClient');
  const { receivePushes } = await import('../messaging/push/receivePushes');
  const { authClient } = await import('../platform/backend/signIn/auth');
  const { localNotifications } = await import('../platform/notifications/localNotifications');
  const { AuthService } = await import('./AuthService');
  const { SetUsernameService } = await import('./SetUsernameService');

  const root = new RootStore();
  setRootStore(root);
  const service = AuthService.getInstance();
  const showNotification = vi.spyOn(localNotifications, 'display').mockResolvedValue();
  const askPermission = vi.spyOn(localNotifications, 'requestPermission').mockResolvedValue(false);
  ApiClient.setUp({ refreshToken: () => service.refreshToken() });
  receivePushes();
  const api = ApiClient.getInstance();
  // Otherwise its timers would send requests during later tests.
  onTestFinished(() => authClient.signOut());

  await service.autoLogin();
  await vi.waitUntil(() => root.auth.loaded, { timeout: 10_000, interval: 5 });
  return {
    ...device,
    root,
    auth: root.auth,
    service,
    names: new SetUsernameService(),
    api,
    authClient,
    editorDraft,
    textDrafts,
    showNotification,
    askPermission,
    flash: () => flashBar.current()?.description,
    record: () => server.services.records.userRecord(root.auth.safeUid),
  };
}

export async function launchAsGuest() {
  const app = await launchApp();
  await app.service.signInAnonymously();
  return app;
}

export async function launchAs(kind: Exclude<UserKind, 'anonymous'> = 'verified') {
  const user = await server.addUser(kind);
  const app = await launchApp();
  await app.service.signIn(user.username, TEST_PASSWORD);
  return { ...app, user };
}
