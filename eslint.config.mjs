import expo from 'eslint-config-expo/flat.js'

/** The rooms from the ground up. A room imports only from those before it; types may come from anywhere. */
const rooms = ['platform', 'i18n', 'core', 'api', 'scoring', 'ui', 'navigation', 'screens', 'app']
/** What a room may use all the same: the navigation shows the screens, and screens open each other by its names. */
const exceptions = { navigation: ['screens'] }

const above = (room) => rooms.slice(rooms.indexOf(room) + 1).filter((other) => !exceptions[room]?.includes(other))

const kitTexts = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'Alert', 'Modal'],
  message: "Use the kit's own: it keeps font scaling off, and works in a browser.",
}

const systemImage = {
  name: 'expo-image',
  importNames: ['Image'],
  message: "Use the kit's own: a screen reader would name a nameless one by its address.",
}

const reactLazy = {
  name: 'react',
  importNames: ['lazy'],
  message: 'Use `later`: a file that is lost on its way comes with the next try.',
}

const direction = (room, folder, paths) => ({
  files: [`src/${folder}/**/*.{ts,tsx}`],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        paths,
        patterns: [
          ...(above(room).length
            ? [
                {
                  // A pattern that begins with "#" would be a comment.
                  group: above(room).map((other) => `\\#/${other}/**`),
                  allowTypeImports: true,
                  message: 'Imports point from the app down to the platform, never up.',
                },
              ]
            : []),
          ...(room === 'screens'
            ? [
                {
                  regex: '^#/navigation/(?!routes$|navigate$)',
                  allowTypeImports: true,
                  message: 'Screens know only the names of routes and how to open them.',
                },
              ]
            : []),
        ],
      },
    ],
  },
})

/** Where a match is opened, or the one before the scorer is meant. All else is given its match and keeps it. */
const knowsMatches = [
  'src/scoring/engine/{LocalStorageController,session,outbox/saveEverything}.ts',
  'src/screens/shared/ofMatch.tsx',
  'src/screens/scoring/actions/ScoreboardDialogs.tsx',
  'src/screens/scoring/setup/{ChangeScorerScreen,createMatch}.ts*',
  'src/screens/scoring/setup/hub/matchActions.ts',
  'src/screens/scoring/summary/UpdateMatchSummaryScreen.tsx',
]

export default [
  { ignores: ['dist/', 'android/', 'ios/', '.expo/', '.local/', 'node_modules/'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } },
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      // Some packages name their default export a second time; and pictures and fonts come by `require`.
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
      '@typescript-eslint/no-require-imports': ['error', { allow: ['\\.(png|ttf|woff2)$'] }],
      'import/no-cycle': ['error', { ignoreExternal: true, allowUnsafeDynamicCyclicDependency: true }],
      'no-restricted-properties': [
        'error',
        { property: 'toSorted', message: "Phones don't have it: sort a copy, `[...list].sort()`." },
      ],
    },
  },
  ...rooms.map((room) => direction(room, room, [kitTexts, systemImage, reactLazy])),
  direction('ui', 'ui/kit', []),
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: [...knowsMatches, 'src/**/*.test.{ts,tsx}', 'src/**/testing/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ImportSpecifier[imported.name=/^(openSession|openedSession|matchInHand)$/]',
          message:
            'The match comes from the screen (`useMatchSession`) or the caller: by now the scorer may have another.',
        },
      ],
    },
  },
  // Tests put the app's own store under what they test.
  {
    files: ['src/**/*.test.{ts,tsx}', 'src/ui/testing.tsx', 'src/**/testing/**'],
    rules: { '@typescript-eslint/no-restricted-imports': 'off' },
  },
]
