// Most code is the same on both phones, so an ordinary test runs once, as on Android. What differs on an iPhone is
// tested in *.ios.test.ts(x). The sandbox and the scripts are tested as what they are: programs of Node.js.
const app = {
  // These ship as modern modules, which Jest can't load as they are.
  transformIgnorePatterns: [
    'node_modules/(?!(.*/node_modules/)?((jest-)?@?react-native|clevertap|superstruct|@preeternal|@?expo|@react-navigation|immer|react-redux|standard-navigation|stringify-entities|character-entities))',
  ],
  transform: {'\\.mjs$': 'babel-jest'},
  setupFiles: ['<rootDir>/scripts/jestSetup.ts'],
  roots: ['<rootDir>/src'],
  moduleNameMapper: {
    // Device capabilities come as their browser twins, which need no phone and note what they were asked to do.
    // A test of the phones' own module imports it as its neighbour: './share'.
    '^#/platform/(.*)$': ['<rootDir>/src/platform/$1.web', '<rootDir>/src/platform/$1'],
    '^#/(.*)$': '<rootDir>/src/$1',
  },
}

/** @type {import('jest').Config} */
module.exports = {
  // Milliseconds. A test that is this late has stopped; a slower machine alone must not fail it.
  testTimeout: 180_000,
  projects: [
    {...app, preset: 'jest-expo/android', testMatch: ['**/*.test.{ts,tsx}', '!**/*.ios.test.*']},
    {...app, preset: 'jest-expo/ios', testMatch: ['**/*.ios.test.{ts,tsx}']},
    {
      displayName: {name: 'Node', color: 'cyan'},
      testEnvironment: 'node',
      roots: ['<rootDir>/sandbox', '<rootDir>/scripts'],
      testMatch: ['**/*.test.ts'],
      moduleNameMapper: {'^#/(.*)$': '<rootDir>/src/$1'},
    },
  ],
}
