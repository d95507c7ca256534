import type * as Phones from './defaultServer';

export const defaultServer: typeof Phones.defaultServer = () => {
  const server = new URL(typeof window === 'undefined' ? 'http://localhost:4000' : window.location.origin);
  // During development the page comes from the bundler, and the server listens on another port.
  server.port = process.env.EXPO_PUBLIC_SERVER_PORT || server.port;
  return server.origin;
};
