import { readdirSync } from 'node:fs';
import { defineConfig, type OxlintOverride } from 'oxlint';

const bareControls = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'Alert'],
  message:
    "Use the one from app/ui: React Native's texts scale with the device's font size, and Alert does nothing in browsers.",
};

const autoObservable = {
  name: 'mobx',
  importNames: ['makeAutoObservable'],
  message: 'Use core/stores/makeStore.',
};
const bareList = {
  name: '@shopify/flash-list',
  importNames: ['FlashList'],
  message:
    "Use platform/scrolling/FlashList: in a browser, the library's own can throw when rows are removed.",
};
const barePages = {
  name: 'react-native-tab-view',
  importNames: ['TabView'],
  message: 'Use TabPages from app/ui: TabView closes the keyboard of other screens.',
};
const paths = [bareControls, autoObservable, bareList, barePages];

const libraryInsides = { regex: '/internal(/|$)', message: "A library's internals change without notice." };

/** `importRule` recognizes a folder only by the shortest path to it. */
const detours = (side: string) => ({
  regex: `^\\.(.*/${side}/|.*[^.]/\\.\\./|/\\.\\./)`,
  message: 'Import by the shortest path.',
});

const viewsInTheModel = {
  regex:
    '^(react|react-dom|react-native|expo|mobx-react-lite)(-|/|$)|^@react-|/ui(/|$)|/i18n/|/flashMessages$|/platform/dialogs/',
  allowTypeImports: true,
  message: "The editor's model must not import React, screens or messages.",
};

const restOfTheEditor = (depth: number) => ({
  regex: `^(\\.\\./){${depth + 1}}\\w`,
  message: "The editor's model must not import menus or other parts of the editor.",
});

/** Each feature, and the other features that it may import. These must not form a cycle. */
const features: Record<string, string[]> = {
  players: [],
  messaging: [],
  feed: ['messaging'],
  quiz: ['players'],
  squad: ['players', 'quiz'],
  search: ['players', 'squad'],
  profile: ['players', 'squad'],
  editor: ['players', 'squad'],
};

const words = (text: string) => text.trim().split(/\s+/);

/** The folders of the app and of the server, lowest layer first. The top layer starts an app or a server. */
const importLayers: Record<string, string[][]> = {
  app: [
    ['assets', 'platform', 'i18n', 'game'],
    ['api', 'core'],
    ['outbox'],
    ['ui'],
    ['cards', 'accounts', 'tours', 'ads'],
    ['social'],
    Object.keys(features),
    ['navigation'],
    ['RootStore', 'start'],
  ],
  server: [
    ['base'],
    words(`users accounts records players squads packs quiz feed likes chat activity standings library designs sharing
      ai files pictures pages links ads push mail desk graph settings`),
    words(
      'Services routes startServer startFailure schemaVersion sqlScripts main seed control testing bench',
    ),
  ],
};

for (const side in importLayers) {
  for (const entry of readdirSync(`${import.meta.dirname}/${side}`, { withFileTypes: true })) {
    if (entry.isDirectory() && !importLayers[side]!.flat().includes(entry.name))
      throw new Error(`Add ${side}/${entry.name} to an import layer in oxlint.config.ts.`);
  }
}

/** The folders that the files of this folder may not import. */
function forbiddenFor(side: string, folder: string): string[] {
  const layers = importLayers[side]!;
  const layer = layers.findIndex((folders) => folders.includes(folder));
  const above = layers.slice(layer + 1).flat();
  const allowed = side === 'app' && features[folder];
  return allowed
    ? [...above, ...layers[layer]!.filter((other) => other !== folder && !allowed.includes(other))]
    : above;
}

/**
 * The rule for the files that are `depth` folders below `path`. The depth tells which folder an import means:
 * "../navigation" is app/core/navigation in app/core/stores, but app/navigation in app/core.
 */
function importRule(path: string, depth: number, more: object[] = []): OxlintOverride {
  const [side, folder, ...deeper] = path.split('/') as [string, string];
  const upwards = {
    regex: `^(\\.\\./){${depth + deeper.length + 1}}(${forbiddenFor(side, folder).join('|')})(/|\\.|$)`,
    allowTypeImports: true,
    message: 'Imports go down: move what you need to a lower import layer, or pass it as an argument.',
  };
  return {
    files: [`${path}/${'*/'.repeat(depth)}*`],
    excludeFiles: ['**/*.test.{ts,tsx}', '**/test[A-Z]*'],
    rules: {
      'no-restricted-imports': [
        'error',
        { paths, patterns: [libraryInsides, detours(side), upwards, ...more] },
      ],
    },
  };
}

const browserGlobals = `
  window document navigator location history screen self top parent origin name event alert confirm prompt
  addEventListener removeEventListener innerWidth innerHeight devicePixelRatio matchMedia getComputedStyle
  localStorage sessionStorage indexedDB caches crypto Notification Worker BroadcastChannel DOMParser
  Image Audio ImageData OffscreenCanvas createImageBitmap ResizeObserver IntersectionObserver MutationObserver`;
const globalsPhonesLack =
  'Buffer WebAssembly SharedArrayBuffer Atomics Float16Array DisposableStack structuredClone';
const membersPhonesLack = `
  Intl.PluralRules Intl.RelativeTimeFormat Intl.ListFormat Intl.Segmenter Intl.DisplayNames Intl.Locale
  Intl.DurationFormat Intl.supportedValuesOf .formatRange .transferToFixedLength JSON.rawJSON`;

/** Missing in Safari 16, Chrome 100 or Firefox 115, the oldest browsers that the app supports. */
const membersBrowsersLack = `
  .toSorted .toReversed .toSpliced Array.fromAsync RegExp.escape Object.groupBy Map.groupBy
  Iterator.from .symmetricDifference .isSubsetOf .isSupersetOf .isDisjointFrom Promise.withResolvers Promise.try
  URL.parse URL.canParse AbortSignal.any AbortSignal.timeout Response.json .checkVisibility`;

/** Files that only browsers run: the `.web` files, and files that only those import. */
const browserFiles = [
  '**/*.web.{ts,tsx}',
  'app/platform/*/{browser,Browser,page}*',
  'app/platform/media/canvasFile.ts',
  'app/platform/pictures/useTintedUrl.ts',
];

const message = "Phones don't have this. Code that needs a browser belongs in a .web file of platform/.";

const restrict = (members: string, message: string) =>
  words(members).map((member) => {
    const [object, property] = member.split('.');
    return { ...(object && { object }), property, message };
  });
const lackingInBrowsers = restrict(
  membersBrowsersLack,
  "The oldest browsers that the app supports don't have this.",
);

const runsInBrowsers: OxlintOverride = {
  files: ['app/**'],
  excludeFiles: ['**/*.test.{ts,tsx}', '**/test[A-Z]*'],
  rules: { 'no-restricted-properties': ['error', ...lackingInBrowsers] },
};

const runsOnPhones: OxlintOverride = {
  files: ['app/**'],
  excludeFiles: [...browserFiles, '**/*.test.{ts,tsx}', '**/test[A-Z]*'],
  env: { browser: true, node: true },
  rules: {
    'no-restricted-globals': [
      'error',
      ...words(`${browserGlobals} ${globalsPhonesLack}`).map((name) => ({ name, message })),
    ],
    'no-restricted-properties': ['error', ...lackingInBrowsers, ...restrict(membersPhonesLack, message)],
  },
};

const depths = [0, 1, 2, 3, 4];

export default defineConfig({
  plugins: ['import', 'react', 'typescript', 'unicorn'],
  categories: { correctness: 'error' },
  options: { typeAware: true },
  ignorePatterns: ['app/api/generated/**'],
  rules: {
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'typescript/no-explicit-any': 'error',
    'typescript/no-floating-promises': 'error',
    // These flag habits of this code base, such as callbacks declared as methods, and found no bug.
    'typescript/unbound-method': 'off',
    'typescript/no-base-to-string': 'off',
    'typescript/no-meaningless-void-operator': 'off',
    'typescript/no-misused-spread': 'off',
    'typescript/require-array-sort-compare': 'off',
    'typescript/restrict-template-expressions': 'off',
    'no-restricted-imports': ['error', { paths, patterns: [libraryInsides] }],
  },
  overrides: [
    runsInBrowsers,
    runsOnPhones,
    ...Object.entries(importLayers).flatMap(([side, layers]) =>
      layers
        .slice(0, -1)
        .flat()
        .flatMap((folder) => depths.map((depth) => importRule(`${side}/${folder}`, depth))),
    ),
    ...depths.map((depth) =>
      importRule('app/editor/model', depth, [viewsInTheModel, restOfTheEditor(depth)]),
    ),
  ],
});
