import vm from 'node:vm';

export type Callback = (...values: unknown[]) => unknown;

const lackingOnPhones = Object.entries({
  globalThis: 'WebAssembly SharedArrayBuffer Atomics Float16Array DisposableStack console',
  'Array.prototype': 'toSorted',
  Array: 'fromAsync',
  'Object.getPrototypeOf(Int8Array).prototype': 'toReversed toSorted with',
  'ArrayBuffer.prototype': 'resize transfer transferToFixedLength',
  JSON: 'rawJSON',
  RegExp: 'escape',
  Intl: 'PluralRules RelativeTimeFormat ListFormat Segmenter DisplayNames Locale DurationFormat supportedValuesOf',
  'Intl.DateTimeFormat.prototype': 'formatRange',
  'Intl.NumberFormat.prototype': 'formatRange',
}).flatMap(([owner, names]) => names.split(' ').map((name) => `${owner}.${name}`));

/** A bare script engine: nothing of Node or a browser, and only the built-ins that phones have. */
export class Engine {
  readonly global: Record<string, unknown> = vm.createContext(vm.constants.DONT_CONTEXTIFY);

  constructor() {
    this.run(lackingOnPhones.map((name) => `delete ${name};`).join(''));
    this.define({ global: this.global });
  }

  define(globals: object): void {
    Object.assign(this.global, globals);
  }

  run<Value>(code: string, filename?: string): Value {
    return vm.runInContext(code, this.global, { filename });
  }

  /** Calls a function that the script has put into its globals. */
  call(name: string, ...values: unknown[]): unknown {
    return (this.global[name] as Callback)(...values);
  }

  /** One of this engine's own classes: libraries don't take Node's objects and arrays for plain ones. */
  builtIn<Name extends keyof typeof globalThis>(name: Name) {
    return this.global[name] as (typeof globalThis)[Name];
  }
}

const nothing = () => {};

/** Adds every method that `known` lacks, doing nothing unless `invent` makes another. */
export function withAllMethods<Known extends object>(
  known: Known,
  invent: (name: string) => unknown = () => nothing,
): Known {
  const isProbe = (name: string) => /^(then|toJSON|\$\$typeof|__.*)$/.test(name);
  return new Proxy(known, {
    get: (_, name) =>
      name in known || typeof name !== 'string' || isProbe(name) ? Reflect.get(known, name) : invent(name),
  });
}

/** Has a member of every name: `make` is asked once for each. */
export function registry<Member>(make: (name: string) => Member): Record<string, Member> {
  const made: Record<string, Member> = {};
  return new Proxy(made, {
    get: (_, name) => (typeof name === 'string' ? (made[name] ??= make(name)) : undefined),
  });
}
