/*
 * Simulates the UI thread of a phone next to the app's engine, within one process. A value crosses
 * over as an opaque reference whose builder makes it anew in the engine that unpacks it. The app
 * packs worklets and arguments through the module proxy, `device.later` carries them across, and
 * the UI engine unpacks and calls them; results and callbacks return the same way. The unpackers
 * have to be loaded before the first worklet is unpacked, because building one calls
 * `__valueUnpacker` in the UI engine.
 */
import { type Device, FRAME_MS } from './Device.ts';
import { type Callback, Engine, withAllMethods } from './Engine.ts';

type Fields = Record<string, unknown>;

/** A value that is passed between the threads is a function that builds it in the receiving engine. */
const builders = new WeakMap<object, (engine: Engine) => unknown>();

/**
 * With `buildsOnce`, the first result for each engine is kept, so a worklet or shared value has
 * one identity there however often it is unpacked. Without it, each unpacking builds a new value.
 */
function pack(build: (engine: Engine) => unknown, buildsOnce = false): object {
  const packed = { __serializableRef: true };
  const built = new Map<Engine, unknown>();
  builders.set(packed, (engine) => {
    // `has` also recognises a stored `undefined`, so such a build isn't repeated.
    if (!buildsOnce || !built.has(engine)) built.set(engine, build(engine));
    return built.get(engine);
  });
  return packed;
}

/**
 * Values that were never packed pass through. `Object(5)` is a new wrapper object without a
 * builder, so `unpack(5, ui)` returns 5, and null works likewise.
 */
function unpack<Value>(packed: unknown, engine: Engine): Value {
  const build = builders.get(Object(packed));
  return (build ? build(engine) : packed) as Value;
}

const packAsItIs = (value?: unknown) => pack(() => value);

/**
 * Uses the receiving engine's own `Array`, and unpacks the items for that same engine, so nested
 * references are resolved on the way.
 */
const packArray = (items: unknown[], once?: boolean) =>
  pack((engine) => engine.builtIn('Array').from(items, (item) => unpack(item, engine)), once);

function packObject(fields: Fields, once?: boolean) {
  // The fields are read now and not when unpacked: `{ a: 1 }` travels as the pairs `[['a', 1]]`,
  // so a field set later doesn't cross over.
  const entries = packArray(Object.entries(fields).map((entry) => packArray(entry)));
  return pack((engine) => engine.builtIn('Object').fromEntries(unpack<[]>(entries, engine)), once);
}

function packers(prefix: string) {
  const simple = ['String', 'Number', 'Boolean', 'BigInt', 'Undefined', 'HostObject', 'TurboModuleLike'];
  return {
    ...Object.fromEntries(simple.map((kind) => [prefix + kind, packAsItIs])),
    [`${prefix}Null`]: () => packAsItIs(null),
    [`${prefix}Array`]: packArray,
    [`${prefix}Object`]: packObject,
  };
}

/**
 * Starts the UI thread: a second engine, which runs the worklets. As on a phone, they arrive as source code
 * without their modules, so a worklet that calls a plain function throws. Returns the native modules that
 * start worklets.
 */
export function installUiThread(device: Device) {
  const app = device.engine;
  const ui = new Engine();
  const microtasks: Callback[] = [];
  // Leads from the object that the UI engine holds for an app function back to that function.
  const appFunctions = new WeakMap<object, Callback>();

  function drainMicrotasks() {
    // The length is read again after each call, so jobs added by a job still run in this drain, in
    // order.
    while (microtasks.length > 0) microtasks.shift()!();
  }
  const laterOnUi = (run: () => unknown, ms?: number) =>
    device.later(() => {
      run();
      drainMicrotasks();
    }, ms);

  const listeners = new Map<number, { viewTag: number; type: string; worklet: unknown }>();
  let lastListener = 0;
  // Listeners are matched when the task runs and not when the event is sent, so one that was
  // removed in between gets nothing.
  device.sendToWorklets = (viewTag, type, event) =>
    laterOnUi(() => {
      for (const listener of listeners.values())
        if (listener.viewTag === viewTag && listener.type === type)
          unpack<Callback>(listener.worklet, ui)(performance.now(), { ...event, eventName: type });
    });

  const inApp = (value: unknown) => appFunctions.get(Object(value)) ?? value;
  // Runs at once instead of through `later`. The inner `unpack` yields the callable worklet, the
  // outer one turns its result into a value for the app.
  const runOnUISync = (worklet: unknown) => unpack(unpack<Callback>(worklet, ui)(), app);
  // Missing values count as no arguments. Arguments that are remote functions are turned back into
  // the app's own, like `run` itself.
  const scheduleOnRN = (run: unknown, values: unknown) =>
    device.later(() => (inApp(run) as Callback)(...(unpack<unknown[]>(values, app) ?? []).map(inApp)));

  const worklets = withAllMethods({
    ...packers('createSerializable'),
    // The truth test keeps out null, whose `typeof` is 'object' too and on which `Object.entries`
    // would throw.
    createSerializableLEGACY: (value: unknown) =>
      value && typeof value === 'object' ? packObject(value as Fields) : packAsItIs(value),
    createSerializableMap: (keys: unknown[], values: unknown[]) =>
      pack((to) => new (to.builtIn('Map'))(keys.map((key, i) => [unpack(key, to), unpack(values[i], to)]))),
    createSerializableSet: (items: unknown[]) =>
      pack((to) => new (to.builtIn('Set'))(items.map((item) => unpack(item, to)))),
    createSerializableRegExp: (source: string, flags: string) => packAsItIs(new RegExp(source, flags)),
    createSerializableError: (_name: string, message: string) => packAsItIs(new Error(message)),
    createSerializableWorklet: (fields: Fields) =>
      pack(() => ui.call('__valueUnpacker', unpack(packObject(fields), ui)), true),
    // The UI engine gets an object made from the function's name. Recording it in `appFunctions`
    // is what lets `scheduleOnRN` find the function to call.
    createSerializableNonWorkletFunction: (run: Callback) =>
      pack(() => {
        const remote = ui.call('__remoteFunctionUnpacker', run.name) as object;
        appFunctions.set(remote, run);
        return remote;
      }, true),
    // Built once, because a second build would start from `initial` again and the worklets would
    // no longer share one value.
    createShareable: (_host: number, initial: unknown, _isSync: boolean, decorate: unknown) =>
      pack(() => ui.call('__shareableHostUnpacker', unpack(initial, ui), unpack(decorate, ui)), true),

    createSynchronizable: (value: unknown) => ({ held: unpack(value, app) }),
    synchronizableGetDirty: (cell: Fields) => cell.held,
    synchronizableGetBlocking: (cell: Fields) => cell.held,
    synchronizableSetDirty: (cell: Fields, value: unknown) => void (cell.held = value),
    synchronizableSetBlocking: (cell: Fields, value: unknown) => void (cell.held = unpack(value, app)),

    scheduleOnUI: (batch: unknown, values: unknown) =>
      laterOnUi(() => {
        // Holds one list of arguments for each worklet, matched by position.
        const valuesOfEach = unpack<unknown[][]>(values, ui);
        unpack<Callback[]>(batch, ui).forEach((worklet, index) => worklet(...valuesOfEach[index]!));
      }),
    scheduleOnRuntimeWithId: (_id: number, worklet: unknown) => laterOnUi(() => runOnUISync(worklet)),
    runOnRuntimeSyncWithId: (_id: number, worklet: unknown) => runOnUISync(worklet),
    runOnUISync,
    scheduleOnRN,
    // The value is wrapped in an array because `scheduleOnRN` spreads what it unpacks into
    // arguments.
    handlePromise: (settle: unknown, value: unknown) => scheduleOnRN(settle, packArray([value])),
    reportFatalErrorOnJS: (message: string, stack: string) =>
      device.report(`UI thread: ${message}\n${stack}`),
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
    // The arguments are groups of three: the code, its location and its source map.
    loadUnpackersWithCode(...pieces: string[]) {
      // Takes the pieces at 0, 3, 6 and so on. The parentheses make the code an expression, so
      // running it returns the function, which is then called with an empty closure as `this`.
      for (const code of pieces.filter((_, index) => index % 3 === 0))
        ui.run<Callback>(`(${code})`).call({ __closure: {} });
    },
  });

  ui.define({
    ...packers('_createSerializable'),
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __workletsModuleProxy: worklets,
    evalWithSourceUrl: (code: string) => ui.run(code, 'worklet'),
    HermesInternal: { enqueueJob: (run: Callback) => microtasks.push(run) },
    // Shares its queue with `enqueueJob`, so both kinds of job run in the order in which they were
    // added.
    queueMicrotask: (run: Callback) => microtasks.push(run),
    __drainMicrotasks: drainMicrotasks,
    __nativeRequestAnimationFrame: (run: Callback) => laterOnUi(() => run(performance.now()), FRAME_MS),
    performance: { now: () => performance.now() },
    _getAnimationTimestamp: () => performance.now(),
    _toString: String,
    _measure: () => null,
    __hasNativeState: () => false,
    __getTagFromShadowNodeWrapper: (view: Fields) => view.tag,
    _updateProps(changes: { updates: { paddingBottom?: number } }[]) {
      // `??` keeps the last padding when a change has none, yet accepts 0.
      for (const { updates } of changes) device.bottomPadding = updates.paddingBottom ?? device.bottomPadding;
    },
    _maybeFlushUIUpdatesQueue() {},
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
    _dispatchCommand() {},
    _setGestureStateSync() {},
  });
  app.define({
    _WORKLET: false,
    _WORKLET_RUNTIME: new ArrayBuffer(8),
    __reanimatedModuleProxy: withAllMethods({
      getSettledUpdates: () => [],
      registerEventHandler(worklet: unknown, type: string, viewTag: number) {
        // Ids start at 1 and aren't reused, so removing an old id can't hit a newer listener.
        listeners.set(++lastListener, { viewTag, type, worklet });
        return lastListener;
      },
      unregisterEventHandler: (id: number) => listeners.delete(id),
    }),
  });

  // The app engine gets the worklets proxy when `installTurboModule` is called, whereas the UI
  // engine already has it.
  return {
    WorkletsModule: { installTurboModule: () => app.define({ __workletsModuleProxy: worklets }) },
    ReanimatedModule: { installTurboModule: () => true },
  };
}
