import {createTypeScriptImportResolver} from 'eslint-import-resolver-typescript';
import {importX} from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import typescript from 'typescript-eslint';
import imports from './eslint.imports.mjs';

const onlyPlatform = ['Platform', 'BackHandler', 'PermissionsAndroid', 'Alert', 'Linking', 'AppState', 'Share'];

const LETTERS = '/\\p{L}{3}/u';
const spoken = 'JSXAttribute[name.name=/^(accessibilityLabel|aria-label|placeholder)$/]';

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
    files: ['src/**/*.tsx'],
    ignores: [
      '**/*.test.*',
      '**/*pecimens.tsx',
      'src/platform/**',
      // these are in English for everybody
      'src/app/{BenchPage,FallbackErrorOverlay}.tsx',
      'src/app/updates/UpdateScreen.tsx',
      'src/common/phone/CompleteNumberModal.tsx',
      'src/common/pictures/Logo.tsx',
      'src/onboarding/components/InviteCodeInput.tsx',
      'src/onboarding/screens/UploadProfilePic.tsx',
      'src/profile/wifi/**',
      'src/team/components/{contactItems,MembershipButton}.tsx',
      'src/team/screens/ContactListContainer.tsx',
      'src/wall/screens/PostDetails.tsx',
    ],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...[
          `JSXText[value=${LETTERS}]:not(JSXElement[openingElement.name.name='Trans'] JSXText)`,
          `JSXElement > JSXExpressionContainer > Literal[value=${LETTERS}]`,
          `${spoken} Literal[value=${LETTERS}]:not(CallExpression Literal)`,
          `${spoken} TemplateElement[value.raw=${LETTERS}]`,
        ].map(selector => ({selector, message: 'Users read or hear this text: translate it with t.'})),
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
