import { readdirSync } from 'node:fs';
import { defineConfig, type OxlintOverride } from 'oxlint';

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
const bareList = {
  name: '@shopify/flash-list',
  importNames: ['FlashList'],
  message: 'Use platform/scrolling/FlashList: in a browser the bare one can throw when rows go.',
};
const barePages = {
  name: 'react-native-tab-view',
  importNames: ['TabView'],
  message: "Use the kit's TabPages: the bare ones take the keyboard from other screens.",
};
const paths = [bareControls, autoObservable, bareList, barePages];

const libraryInsides = { regex: '/internal(/|$)', message: "A library's insides change without notice." };

/** The fence knows a folder by the shortest path to it. */
const detours = (half: string) => ({
  regex: `^\\.(.*/${half}/|.*[^.]/\\.\\./|/\\.\\./)`,
  message: 'Take the shortest path.',
});

const viewsInTheModel = {
  regex:
    '^(react|react-dom|react-native|expo|mobx-react-lite)(-|/|$)|^@react-|/ui(/|$)|/i18n/|/flashMessages$|/platform/dialogs/',
  allowTypeImports: true,
  message: "The editor's model knows no React, no screens and no messages.",
};

const restOfTheEditor = (depth: number) => ({
  regex: `^(\\.\\./){${depth + 1}}\\w`,
  message: "The editor's model knows no menus, and nothing else of the editor around it.",
});

/** Each feature, and the other features that it may import. They must not lead in a circle. */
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

/** The folders of each half, from the ground up. Above all stands what builds an app or a server of them. */
const floors: Record<string, string[][]> = {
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

for (const half in floors) {
  for (const entry of readdirSync(`${import.meta.dirname}/${half}`, { withFileTypes: true })) {
    if (entry.isDirectory() && !floors[half]!.flat().includes(entry.name))
      throw new Error(`Give ${half}/${entry.name} a floor in oxlint.config.ts.`);
  }
}

/** What the files of a folder may not import. */
function closedTo(half: string, folder: string): string[] {
  const floor = floors[half]!.findIndex((folders) => folders.includes(folder));
  const above = floors[half]!.slice(floor + 1).flat();
  const open = half === 'app' && features[folder];
  return open
    ? [...above, ...floors[half]![floor]!.filter((other) => other !== folder && !open.includes(other))]
    : above;
}

/** A path is known by how far it climbs: from app/core/stores, "../navigation" is core's own folder. */
function fence(path: string, depth: number, more: object[] = []): OxlintOverride {
  const [half, folder, ...deeper] = path.split('/') as [string, string];
  const upwards = {
    regex: `^(\\.\\./){${depth + deeper.length + 1}}(${closedTo(half, folder).join('|')})(/|\\.|$)`,
    allowTypeImports: true,
    message: 'Imports go down: move what is needed to a lower floor, or hand it in.',
  };
  return {
    files: [`${path}/${'*/'.repeat(depth)}*`],
    excludeFiles: ['**/*.test.{ts,tsx}', '**/test[A-Z]*'],
    rules: {
      'no-restricted-imports': [
        'error',
        { paths, patterns: [libraryInsides, detours(half), upwards, ...more] },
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
  .toSorted .toReversed Array.fromAsync RegExp.escape Intl.PluralRules Intl.RelativeTimeFormat
  Intl.ListFormat Intl.Segmenter Intl.DisplayNames Intl.Locale Intl.DurationFormat Intl.supportedValuesOf
  .formatRange .transferToFixedLength JSON.rawJSON`;

/** The browser's files: its halves of the pairs, and what only they import. */
const browserFiles = [
  '**/*.web.{ts,tsx}',
  'app/platform/*/{browser,Browser,page}*',
  'app/platform/media/canvasFile.ts',
  'app/platform/pictures/useTintedUrl.ts',
];

const message = "Phones don't have this. What only a browser can do belongs in a .web file of platform/.";

const runsOnPhones: OxlintOverride = {
  files: ['app/**'],
  excludeFiles: [...browserFiles, '**/*.test.{ts,tsx}', '**/test[A-Z]*'],
  env: { browser: true, node: true },
  rules: {
    'no-restricted-globals': [
      'error',
      ...words(`${browserGlobals} ${globalsPhonesLack}`).map((name) => ({ name, message })),
    ],
    'no-restricted-properties': [
      'error',
      ...words(membersPhonesLack).map((member) => {
        const [object, property] = member.split('.');
        return { ...(object && { object }), property, message };
      }),
    ],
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
    // These flag habits of this code base, such as callbacks declared as methods, and found no fault.
    'typescript/unbound-method': 'off',
    'typescript/no-base-to-string': 'off',
    'typescript/no-meaningless-void-operator': 'off',
    'typescript/no-misused-spread': 'off',
    'typescript/require-array-sort-compare': 'off',
    'typescript/restrict-template-expressions': 'off',
    'no-restricted-imports': ['error', { paths, patterns: [libraryInsides] }],
  },
  overrides: [
    runsOnPhones,
    ...Object.entries(floors).flatMap(([half, folders]) =>
      folders
        .slice(0, -1)
        .flat()
        .flatMap((folder) => depths.map((depth) => fence(`${half}/${folder}`, depth))),
    ),
    ...depths.map((depth) => fence('app/editor/model', depth, [viewsInTheModel, restOfTheEditor(depth)])),
  ],
});
