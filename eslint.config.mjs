import {createTypeScriptImportResolver} from 'eslint-import-resolver-typescript';
import {importX} from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import typescript from 'typescript-eslint';
import imports from './eslint.imports.mjs';

const onlyPlatform = ['Platform', 'BackHandler', 'PermissionsAndroid', 'Alert', 'Linking', 'AppState', 'Share'];

export default typescript.config(
  {ignores: ['node_modules', 'dist', 'build', 'android', 'ios', '.expo']},
  ...typescript.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: {'import-x': importX, 'react-hooks': reactHooks, rostiva: imports},
    settings: {'import-x/resolver-next': [createTypeScriptImportResolver()]},
    rules: {
      'rostiva/circles': 'error',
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
      // an empty interface may be there for other files to extend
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
  {
    files: ['src/store/**/{actions,*Actions}.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {regex: '(Api|[Oo]perations|[Ee]pics|[Ss]electors)$', message: 'Actions know only core and model.'},
          ],
        },
      ],
    },
  },
  {files: ['scripts/**', 'service/**', 'e2e/**', 'bench/**'], rules: {'no-console': 'off'}},
  {files: ['**/*.js', '**/*.mjs'], rules: {'@typescript-eslint/no-require-imports': 'off'}},
);
