import { defineConfig } from 'oxlint';

const bareControls = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'Alert'],
  message:
    "Use the kit's: bare texts scale with the device's font size, and Alert does nothing in a browser.",
};

const autoObservable = {
  name: 'mobx',
  importNames: ['makeAutoObservable'],
  message: 'Use core/stores/makeStore.',
};
const paths = [bareControls, autoObservable];

/** The folders of app/, from the ground up. */
const floors = [
  ['platform', 'i18n', 'game'],
  ['api', 'core'],
  ['ui'],
  ['cards', 'accounts'],
  ['ads', 'editor', 'feed', 'messaging', 'players', 'profile', 'quiz', 'squad', 'tours'],
  ['navigation'],
];

const importsGoDown = floors.map((folders, floor) => {
  const above = floors.slice(floor + 1).flat();
  const upwards = {
    regex: `^(\\.\\./)+(${above.join('|')})(/|$)`,
    allowTypeImports: true,
    message: 'Imports go down, never up: move what is needed to a lower floor, or hand it in.',
  };
  return { files: folders.map((folder) => `app/${folder}/**`), patterns: above.length > 0 ? [upwards] : [] };
});

export default defineConfig({
  plugins: ['import', 'react', 'typescript', 'unicorn'],
  categories: { correctness: 'error' },
  ignorePatterns: ['app/api/generated/**'],
  rules: {
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'typescript/no-explicit-any': 'error',
    'no-restricted-imports': ['error', { paths }],
  },
  overrides: importsGoDown.map(({ files, patterns }) => ({
    files,
    excludeFiles: ['**/*.test.ts'],
    rules: { 'no-restricted-imports': ['error', { paths, patterns }] },
  })),
});
