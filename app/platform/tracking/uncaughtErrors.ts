export type OnUncaughtError = (listener: (error: unknown) => void) => void;

export const onUncaughtError: OnUncaughtError = (listener) => {
  const systemHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    systemHandler(error, isFatal);
  });
};
