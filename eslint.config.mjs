import {dirname, relative, resolve} from 'node:path';
import {createTypeScriptImportResolver} from 'eslint-import-resolver-typescript';
import {importX} from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import typescript from 'typescript-eslint';

/** The rows of src: a file imports from its own row and those above it. */
const ROWS = [
  /^platform\//,
  /^core\//,
  /^store\/|^[^/]+\/(state|endpoints)\//,
  /^common\//,
  /^[^/]+\/(screens|components)\//,
  /^app\//,
];
const rowOf = path => ROWS.findIndex(row => row.test(path));

const rows = {
  meta: {type: 'problem', messages: {below: '{{from}} may not import {{to}}, which lies below it.'}, schema: []},
  create: context => {
    const source = resolve('src');
    const from = relative(source, context.filename);
    const check = node => {
      if (node.importKind === 'type' || node.exportKind === 'type' || !node.source?.value.startsWith('.')) return;
      const to = relative(source, resolve(dirname(context.filename), node.source.value));
      // `import {type A, type B}` leaves nothing of the import either
      if (node.specifiers?.length && node.specifiers.every(({importKind}) => importKind === 'type')) return;
      if (rowOf(from) !== -1 && rowOf(`${to}/`) > rowOf(from)) {
        context.report({node, messageId: 'below', data: {from, to}});
      }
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
      'rostiva/rows': 'error',
      'import-x/no-cycle': ['error', {ignoreExternal: true}],
      'import-x/order': [
        'error',
        {
          groups: [
            ['builtin', 'external'],
            ['parent', 'sibling', 'index'],
          ],
          'newlines-between': 'never',
          alphabetize: {order: 'asc', caseInsensitive: true},
        },
      ],
      'import-x/no-duplicates': 'error',
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', {fixStyle: 'inline-type-imports'}],
      '@typescript-eslint/no-unused-vars': ['error', {argsIgnorePattern: '^_', varsIgnorePattern: '^_'}],
      'no-console': 'error',
      eqeqeq: ['error', 'always', {null: 'ignore'}],
    },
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
