import {dirname, relative, resolve} from 'node:path';
import {createTypeScriptImportResolver} from 'eslint-import-resolver-typescript';
import {importX} from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import typescript from 'typescript-eslint';

/** The rows of src: a file imports from its own folder and from the rows above. Features are neighbours. */
const ROWS = ['platform', 'core', 'model', 'store', 'common', 'a feature', 'app'];
const rowOf = folder => ROWS.indexOf(ROWS.includes(folder) ? folder : 'a feature');

const rows = {
  meta: {
    type: 'problem',
    messages: {below: '{{from}} may not import {{to}}, which does not lie above it.'},
    schema: [],
  },
  create: context => {
    const source = resolve('src');
    const from = relative(source, context.filename);
    const check = node => {
      const name = node.source?.value ?? '';
      if (!/^(\.|@\/)/.test(name)) return;
      const to = name.startsWith('@/') ? name.slice(2) : relative(source, resolve(dirname(context.filename), name));
      const [own, other] = [from, to].map(path => path.split('/')[0]);
      if (own !== other && other !== '..' && rowOf(other) >= rowOf(own))
        context.report({node, messageId: 'below', data: {from, to}});
    };
    return {ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check};
  },
};

const onlyPlatform = ['Platform', 'BackHandler', 'PermissionsAndroid', 'Alert', 'Linking', 'AppState', 'Share'];

export default typescript.config(
  {ignores: ['node_modules', 'dist', 'build', 'android', 'ios', '.expo']},
  ...typescript.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: {'import-x': importX, 'react-hooks': reactHooks, rostiva: {rules: {rows}}},
    settings: {'import-x/resolver-next': [createTypeScriptImportResolver()]},
    rules: {
      'import-x/no-cycle': ['error', {ignoreExternal: true}],
      'import-x/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', ['parent', 'sibling', 'index']],
          'newlines-between': 'never',
          alphabetize: {order: 'asc', caseInsensitive: true},
        },
      ],
      'import-x/no-duplicates': 'error',
      'import-x/consistent-type-specifier-style': ['error', 'prefer-top-level-if-only-type-imports'],
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', {fixStyle: 'inline-type-imports'}],
      // one that others add to may be empty
      '@typescript-eslint/no-empty-object-type': ['error', {allowInterfaces: 'always'}],
      '@typescript-eslint/no-unused-vars': ['error', {argsIgnorePattern: '^_', varsIgnorePattern: '^_'}],
      'no-console': 'error',
      eqeqeq: ['error', 'always', {null: 'ignore'}],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*', 'src/testing/**', 'src/locales/**'],
    rules: {'rostiva/rows': 'error'},
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/platform/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {name: 'react-native', importNames: onlyPlatform, message: 'Go through src/platform.'},
            {name: 'react-native', importNames: ['Text', 'TextInput'], message: 'Take it from src/common.'},
          ],
        },
      ],
    },
  },
  {files: ['scripts/**', 'service/**', 'e2e/**', 'bench/**'], rules: {'no-console': 'off'}},
  {files: ['**/*.js', '**/*.mjs'], rules: {'@typescript-eslint/no-require-imports': 'off'}},
);
