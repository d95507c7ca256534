import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        // Unit tests of the app see the browser's half of the platform layer.
        resolve: {
          alias: { 'react-native': 'react-native-web' },
          extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
        },
        define: { __DEV__: 'false' },
        test: { name: 'app', include: ['app/**/*.test.{ts,tsx}'], testTimeout: 20_000, hookTimeout: 60_000 },
      },
      {
        test: {
          name: 'server',
          include: ['{server,scripts}/**/*.test.ts'],
          // Processed by Vite, graphql would be loaded twice and reject its own types.
          server: { deps: { fallbackCJS: true } },
          testTimeout: 30_000,
          hookTimeout: 60_000,
        },
      },
      {
        test: {
          name: 'flows',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/unpackChromium.ts',
          testTimeout: 90_000,
          hookTimeout: 90_000,
          expect: { poll: { timeout: 15_000 } },
        },
      },
    ],
  },
});
