export function onUncaughtError(listener: (error: unknown) => void): void {
  const systemHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    systemHandler(error, isFatal);
  });
}
