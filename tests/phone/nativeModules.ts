import nitro from 'react-native-nitro-modules/package.json' with { type: 'json' };

import { type Device, FRAME_MS, SYNC_STORAGE_ID, SCREEN } from './Device.ts';
import { type Callback, registry, withAllMethods } from './Engine.ts';
import { installSkia } from './skia.ts';

/** Libraries take other code paths if these modules exist. */
const absent = /^(Expo|EX|NativeUnimoduleProxy|UIManager$)/;

const constants = (values: object) => ({ ...values, getConstants: () => values });

/** MMKV, which is the app's only Nitro module. */
function nitroModules({ textsOf }: Device) {
  function createMMKV({ id }: { id: string }) {
    const texts = textsOf(id);
    return withAllMethods({
      getString: (key: string) => texts.get(key),
      set: (key: string, text: unknown) => void texts.set(key, text),
      remove: (key: string) => texts.delete(key),
      getAllKeys: () => [...texts.keys()],
    });
  }
  return withAllMethods({
    version: nitro.version,
    box: (value: unknown) => ({ unbox: () => value }),
    createHybridObject: () => withAllMethods({ defaultMMKVInstanceId: SYNC_STORAGE_ID, createMMKV }),
  });
}

/**
 * Installs the native modules of React Native and its libraries. Those that aren't listed here do nothing.
 */
export function installNativeModules(device: Device, more: Record<string, object>): void {
  const animated = {
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode: (_id: number, _node: number, _settings: object, done: Callback) =>
      device.later(() => done({ finished: true }), FRAME_MS),
    getValue: (_node: number, done: Callback) => done(0),
  };
  const modules: Record<string, object> = {
    PlatformConstants: constants({ reactNativeVersion: {}, osVersion: '18.0', Version: 35 }),
    DeviceInfo: constants({ Dimensions: { window: SCREEN, screen: SCREEN } }),
    SourceCode: constants({ scriptURL: 'file:///app/main.jsbundle' }),
    AppState: constants({ initialAppState: 'active' }),
    StatusBarManager: {
      ...constants({ HEIGHT: 47 }),
      setStyle: (style: string) => void (device.barStyle = style),
    },
    Appearance: { getColorScheme: () => 'light' },
    ExceptionsManager: {
      reportException: ({ message, stack }: { message: string; stack: { methodName: string }[] }) =>
        device.report([message, ...stack.slice(0, 8).map((frame) => frame.methodName)].join('\n  at ')),
    },
    NativePerformanceCxx: {
      now: () => performance.now(),
      timeOrigin: () => performance.timeOrigin,
      getSupportedPerformanceEntryTypes: () => [],
    },
    NativeMicrotasksCxx: { queueMicrotask: (run: Callback) => queueMicrotask(() => device.guard(run)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: Callback) => device.later(() => run({ timeRemaining: () => 50 })),
    },
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    LinkingManager: { getInitialURL: async () => null, canOpenURL: async () => false },
    IntentAndroid: { getInitialURL: async () => null, canOpenURL: async () => false },
    PermissionsAndroid: {
      // The user has allowed access to some photos. Another request would open the system's dialog again.
      checkPermission: async (name: string) => name.endsWith('READ_MEDIA_VISUAL_USER_SELECTED'),
      requestPermission: async (name: string) => device.report(`Requested again: ${name}`),
    },
    BlobModule: constants({ BLOB_URI_SCHEME: 'blob' }),
    RNGestureHandlerModule: { installUIRuntimeBindings: () => true },
    RNSkiaModule: { install: () => installSkia(device) },
    ...more,
  };
  device.engine.define({
    nativeModuleProxy: registry((name) =>
      absent.test(name) ? null : withAllMethods({ ...constants({}), ...modules[name] }),
    ),
    NitroModulesProxy: nitroModules(device),
    RN$Bridgeless: true,
    RN$registerCallableModule() {},
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    __nativeComponentRegistry__hasComponent: () => true,
  });
}
