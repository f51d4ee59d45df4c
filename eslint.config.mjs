import { readFileSync } from 'node:fs';

import reactHooks from 'eslint-plugin-react-hooks';
import reactNative from 'eslint-plugin-react-native';
import { defineConfig } from 'eslint/config';
import tseslint from 'typescript-eslint';

const typography = readFileSync(new URL('src/common/components/typography.tsx', import.meta.url), 'utf8');
const textComponents = ['UnScaleText', ...Array.from(typography.matchAll(/export const (\w+)/g), ([, name]) => name)];

export default defineConfig(
  { ignores: ['dist', '.expo', '.cache', 'node_modules'] },
  tseslint.configs.recommended,
  {
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: { attributes: false } }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      '@typescript-eslint/consistent-type-imports': 'error',
    },
  },
  { files: ['*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  {
    files: ['src/**'],
    plugins: { 'react-hooks': reactHooks, 'react-native': reactNative },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      // A browser shrugs at text outside a text component; a phone crashes.
      'react-native/no-raw-text': ['error', { skip: textComponents }],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/**'],
    rules: {
      'no-restricted-globals': ['error', 'window', 'document', 'navigator', 'localStorage', 'sessionStorage', 'location'],
      'no-restricted-properties': ['error', { object: 'Platform', property: 'OS', message: 'Ask phone.platformName.' }],
    },
  },
);
