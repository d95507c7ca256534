import { defineConfig } from 'vitest/config';

// Vite would pick graphql's CommonJS build and Node its ES one, and each rejects the other's schemas.
const oneGraphql = {
  find: /^graphql$/,
  replacement: `${import.meta.dirname}/node_modules/graphql/index.mjs`,
};

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        // Unit tests of the app see the browser's half of the platform layer.
        resolve: {
          alias: [oneGraphql, { find: 'react-native', replacement: 'react-native-web' }],
          extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
        },
        define: { __DEV__: 'false' },
        test: { name: 'app', include: ['app/**/*.test.{ts,tsx}'], testTimeout: 20_000, hookTimeout: 60_000 },
      },
      {
        resolve: { alias: [oneGraphql] },
        test: {
          name: 'server',
          include: ['{server,scripts}/**/*.test.ts'],
          testTimeout: 30_000,
          hookTimeout: 60_000,
        },
      },
      {
        resolve: { alias: [oneGraphql] },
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
