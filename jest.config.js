const [libraries, ...others] = require('jest-expo/web/jest-preset').transformIgnorePatterns

module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: '<rootDir>/testing/browserEnvironment.cjs',
  setupFiles: ['<rootDir>/jest.setup.js'],
  setupFilesAfterEnv: ['<rootDir>/jest.setupEach.js'],
  // A busy machine is no reason to fail.
  testTimeout: 180_000,
  workerGracefulExitTimeout: 10_000,
  // Like the libraries of React Native, it comes as ES modules.
  transformIgnorePatterns: [libraries.replace('expo|', 'expo|@shopify|'), ...others],
  testMatch: ['<rootDir>/**/*.test.{ts,tsx}'],
  testPathIgnorePatterns: ['/node_modules/', '/build/'],
  moduleNameMapper: {
    '^@pelto/(.*)$': '<rootDir>/src/$1',
    '^@qv/(.*)$': '<rootDir>/$1',
  },
}
