import { syncStorage } from '../storage/syncStorage';
import { expectOk } from './expectOk';
import { SETTINGS_PATH } from './protocol';
import { urls } from './urls';
import { withTimeout } from './withTimeout';

type PlainValue = boolean | number | string;
type PlainValues = Readonly<Record<string, PlainValue>>;

interface RemoteValue {
  asBoolean(): boolean;
  asNumber(): number;
  asString(): string;
}

const ACTIVE_KEY = 'remoteConfig';
const FETCH_TIMEOUT_MS = 60_000;

function toBoolean(value: PlainValue | undefined): boolean | undefined {
  if (/^(true|1|yes|on)$/i.test(String(value))) return true;
  return /^(false|0|no|off)$/i.test(String(value)) ? false : undefined;
}

function toNumber(value: PlainValue | undefined): number | undefined {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

// A value that can't be read, such as a typing error, becomes the default and not a price of 0.
const remoteValue = (value: PlainValue | undefined, fallback: PlainValue | undefined): RemoteValue => ({
  asBoolean: () => toBoolean(value) ?? toBoolean(fallback) ?? false,
  asNumber: () => toNumber(value) ?? toNumber(fallback) ?? 0,
  asString: () => String(value ?? fallback ?? ''),
});

let defaults: PlainValues = {};
const activeValues = () => syncStorage.get<PlainValues>(ACTIVE_KEY) ?? {};

export const remoteConfig = {
  async setDefaults(values: PlainValues): Promise<void> {
    defaults = values;
  },

  getAll(): Record<string, RemoteValue> {
    const active = activeValues();
    const keys = Object.keys({ ...defaults, ...active });
    return Object.fromEntries(keys.map((key) => [key, remoteValue(active[key], defaults[key])]));
  },

  /** The fetched values are stored on the device. The next start uses them until its own fetch has ended. */
  async fetchAndActivate(): Promise<void> {
    const values = await withTimeout(FETCH_TIMEOUT_MS, async (signal) =>
      expectOk(await fetch(urls.server + SETTINGS_PATH, { signal })).json(),
    );
    syncStorage.set(ACTIVE_KEY, values);
  },
};
