const {TEST_TIME} = process.env
// `jest.useFakeTimers` doesn't read the clock that scripts/moveClock.cjs has moved.
const fakeTimers = TEST_TIME ? {now: Date.parse(TEST_TIME)} : {}

// Tests of the app run with Android's modules, and those named *.ios.test.ts(x) with the iPhone's. The tests of the
// sandbox and the scripts run in plain Node.js.
const app = {
  fakeTimers,
  // These packages are ES modules, which Jest has to compile.
  transformIgnorePatterns: [
    'node_modules/(?!(.*/node_modules/)?((jest-)?@?react-native|clevertap|superstruct|@preeternal|@?expo|@react-navigation|immer|react-redux|standard-navigation|stringify-entities|character-entities))',
  ],
  transform: {'\\.mjs$': 'babel-jest'},
  setupFiles: ['<rootDir>/scripts/moveClock.cjs', '<rootDir>/scripts/jestSetup.ts'],
  roots: ['<rootDir>/src'],
  moduleNameMapper: {
    // Uses the browser's versions of src/platform, which need no phone and record their calls. A test of a phone's
    // version imports it by a relative path: './share'.
    '^#/platform/(.*)$': ['<rootDir>/src/platform/$1.web', '<rootDir>/src/platform/$1'],
    '^#/(.*)$': '<rootDir>/src/$1',
  },
}

/** @type {import('jest').Config} */
module.exports = {
  // In milliseconds. Long enough that a slow machine alone never fails a test.
  testTimeout: 180_000,
  projects: [
    {...app, preset: 'jest-expo/android', testMatch: ['**/*.test.{ts,tsx}', '!**/*.ios.test.*']},
    {...app, preset: 'jest-expo/ios', testMatch: ['**/*.ios.test.{ts,tsx}']},
    {
      fakeTimers,
      displayName: {name: 'Node', color: 'cyan'},
      setupFiles: ['<rootDir>/scripts/moveClock.cjs'],
      testEnvironment: 'node',
      roots: ['<rootDir>/sandbox', '<rootDir>/scripts'],
      testMatch: ['**/*.test.ts'],
      // On Windows, Expo generates no iPhone project.
      testPathIgnorePatterns: process.platform === 'win32' ? ['nativeProjects'] : [],
      moduleNameMapper: {'^#/(.*)$': '<rootDir>/src/$1'},
    },
  ],
}
