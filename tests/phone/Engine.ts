import vm from 'node:vm';

export type Callback = (...values: unknown[]) => unknown;

const missingOnPhones = Object.entries({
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

/**
 * A JavaScript engine with only the built-ins that phones have, and without the globals of Node or a browser.
 */
export class Engine {
  readonly global: Record<string, unknown> = vm.createContext(vm.constants.DONT_CONTEXTIFY);

  constructor() {
    this.run(missingOnPhones.map((name) => `delete ${name};`).join(''));
    this.define({ global: this.global });
  }

  define(globals: object): void {
    Object.assign(this.global, globals);
  }

  run<Value>(code: string, filename?: string): Value {
    return vm.runInContext(code, this.global, { filename });
  }

  /** Calls a global function of the script. */
  call(name: string, ...values: unknown[]): unknown {
    return (this.global[name] as Callback)(...values);
  }

  /**
   * Returns a built-in class of this engine. Libraries don't accept Node's objects and arrays as plain ones.
   */
  builtIn<Name extends keyof typeof globalThis>(name: Name) {
    return this.global[name] as (typeof globalThis)[Name];
  }
}

const nothing = () => {};

/**
 * Returns `known` with a method for every other name. These do nothing, unless `invent` returns another
 * method.
 */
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

/** Returns an object that has a member of every name. `make` creates each at its first use. */
export function registry<Member>(make: (name: string) => Member): Record<string, Member> {
  const members: Record<string, Member> = {};
  return new Proxy(members, {
    get: (_, name) => (typeof name === 'string' ? (members[name] ??= make(name)) : undefined),
  });
}
