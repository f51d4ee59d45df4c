import { readFileSync } from 'node:fs';

import boundaries from 'eslint-plugin-boundaries';
import reactHooks from 'eslint-plugin-react-hooks';
import reactNative from 'eslint-plugin-react-native';
import { defineConfig } from 'eslint/config';
import tseslint from 'typescript-eslint';

const typography = readFileSync(new URL('src/common/components/text/typography.tsx', import.meta.url), 'utf8');
const textComponents = ['UnScaleText', ...Array.from(typography.matchAll(/export const (\w+)/g), ([, name]) => name)];

/** The floors of `src`, lowest first, and where something belongs that one of them wants from above. */
const floors = [
  ['platform', 'The platform knows only the phone. What else it needs is handed to it by its caller.'],
  ['ground', 'The ground serves every feature, and knows none. Let the feature register itself, or hand over what is needed.'],
  ['kit', 'The kit takes plain values and callbacks. What knows a feature or the navigation belongs there.'],
  ['navigation', 'The navigation knows no feature. A feature adds its screens with its bundle, in src/app/features.ts.'],
  ['bluetooth', 'Bluetooth serves every device, and knows none of their features. Hand over what it should tell.'],
  [
    'health data',
    'The health data know no feature. Let the feature register its kind in src/app/pannels.ts, or hand over what is needed.',
  ],
  [
    'feature',
    'Features do not know where they are put together. Ask for a store with withAppContext, or take it in the constructor.',
  ],
  ['app', ''],
];

const onlyDownwards = floors.slice(0, -1).map(([floor, message], index) => ({
  from: { element: { type: floor } },
  disallow: { to: { element: { types: floors.slice(index + 1).map(([above]) => above) } }, dependency: { kind: 'value' } },
  message: `Imports run down only, from ${floor} never to {{to.element.types.[0]}}. ${message}`,
}));

const features = [
  {
    from: { element: { type: 'feature' } },
    disallow: {
      to: {
        element: { type: 'feature', captured: { feature: '!{{from.element.captured.feature}}' } },
        file: { path: 'src/features/*/*/**/*' },
      },
      dependency: { kind: 'value' },
    },
    message:
      'This belongs to {{to.element.captured.feature}} alone. Others use what lies at the top of a feature, or in a folder shared/.',
  },
  { from: { element: { type: 'feature' } }, allow: { to: { element: { type: 'feature' }, file: { path: '**/shared/**' } } } },
];

const asksTheMachine = [
  'NewExpression[callee.name="Date"][arguments.length=0]',
  'CallExpression[callee.name=/^(Date|dayjs)$/][arguments.length=0]',
  'MemberExpression[object.name="Date"][property.name="now"]',
];
const refuse = (selectors, message) => selectors.map((selector) => ({ selector, message }));
const noPhoneClock = refuse(
  asksTheMachine,
  "The phone's clock can be wrong. Ask clock.now(), clock.dayjs() or clock.today, and stopwatch() for how long something takes (src/ground/clock.ts).",
);

const noSilentChoice = refuse(
  ['JSXAttribute[name.name="aria-current"]'],
  'React Native does not know it. Use asChosen (src/common/components/controls).',
);

const moveOf = (names) => `MemberExpression[object.name="navigation"][property.name=/^(${names})$/]`;
const closesWhatIsInFront = moveOf('goBack|pop|replace');
const leadsOn = `:matches(${moveOf('navigate|push|popTo|popToTop')}, CallExpression[callee.name="goBackFrom"])`;
const looksFirst = ':has(Identifier[name=/^(isFocused|whenInFront)$/])';
const noLateMoves = refuse(
  [
    `${closesWhatIsInFront}:not(JSXAttribute[name.name="onPress"] *)`,
    `:function[async=true] ${closesWhatIsInFront}`,
    `:function[async=true]:not(${looksFirst}) :matches(:statement:has(AwaitExpression) ~ *, IfStatement:has(AwaitExpression.test)) ${leadsOn}`,
    `CallExpression:matches([callee.name="setTimeout"], [callee.property.name=/^(then|catch|finally)$/]) > :function:not(${looksFirst}) ${leadsOn}`,
  ],
  'A notification can have opened another screen meanwhile, which this would close or cover. Use movesFrom, closeScreen or whenInFront (src/navigation).',
);

/** What the types of ES2023 allow (tsconfig.json), though a phone's script engine lacks it. */
const lackingOnPhone = {
  globals: ['Atomics', 'FinalizationRegistry', 'SharedArrayBuffer'],
  properties: [
    { property: 'toSorted', message: "A phone's script engine lacks it. Sort a copy: [...list].sort()." },
    {
      object: 'Intl',
      allowProperties: ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'],
      message: "A phone's script engine lacks it.",
    },
  ],
};
const noStaleEvents = {
  name: 'react',
  importNames: ['useEffectEvent'],
  message: 'In an observer it keeps the values of the first drawing. Use useLatest (src/platform/views).',
};
const browserGlobals = ['window', 'document', 'navigator', 'localStorage', 'sessionStorage', 'location'];

export default defineConfig(
  { ignores: ['android', 'dist', '.expo', '.cache', 'node_modules'] },
  tseslint.configs.recommended,
  {
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: { attributes: false } }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      '@typescript-eslint/consistent-type-imports': 'error',
      // The list of routes is a namespace's interface, to which each feature adds its own.
      '@typescript-eslint/no-namespace': ['error', { allowDeclarations: true }],
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'with-single-extends' }],
    },
  },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  {
    files: ['src/**'],
    plugins: { 'react-hooks': reactHooks, 'react-native': reactNative },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      // A browser shrugs at text outside a text component; a phone crashes.
      'react-native/no-raw-text': ['error', { skip: textComponents }],
      'no-restricted-imports': ['error', { paths: [noStaleEvents] }],
      'no-restricted-globals': ['error', ...lackingOnPhone.globals],
      'no-restricted-properties': ['error', ...lackingOnPhone.properties],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/**'],
    rules: {
      'no-restricted-globals': ['error', ...lackingOnPhone.globals, ...browserGlobals],
      'no-restricted-properties': [
        'error',
        ...lackingOnPhone.properties,
        { object: 'Platform', property: 'OS', message: 'Ask phone.platformName.' },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/**', 'src/ground/clock.ts', 'src/**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ...noPhoneClock, ...noSilentChoice] },
  },
  {
    files: ['src/{app,features,health_data,bluetooth}/**'],
    ignores: ['src/**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ...noPhoneClock, ...noSilentChoice, ...noLateMoves] },
  },
  {
    files: ['simulator/**'],
    ignores: ['simulator/clock.ts', 'simulator/phone/**', '**/*.test.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...refuse(asksTheMachine, 'Tests can set the time of this world. Ask the clock in simulator/clock.ts.'),
      ],
    },
  },
  {
    files: ['tests/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            "CallExpression[callee.property.name='click'] CallExpression[callee.property.name='getByRole'] Literal[value=/^(返回|关闭)$/]",
          message: "So soon, it would count as the second half of a double tap. Use app.goBack() or app.pressNew('关闭').",
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/**/*.test.ts'],
    plugins: { boundaries },
    settings: {
      'import/resolver': { typescript: true },
      'boundaries/dependency-nodes': ['import', 'dynamic-import', 'export'],
      'boundaries/elements': [
        { type: 'platform', pattern: 'src/platform' },
        { type: 'ground', pattern: 'src/ground' },
        { type: 'kit', pattern: 'src/common' },
        { type: 'navigation', pattern: 'src/navigation' },
        { type: 'bluetooth', pattern: 'src/bluetooth' },
        { type: 'health data', pattern: 'src/health_data' },
        { type: 'feature', pattern: 'src/features/*', capture: ['feature'] },
        { type: 'feature', pattern: 'src/(device_tool)', capture: ['feature'] },
        { type: 'app', pattern: 'src/app' },
      ],
    },
    rules: {
      'boundaries/dependencies': ['error', { default: 'allow', policies: [...onlyDownwards, ...features] }],
    },
  },
);
