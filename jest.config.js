module.exports = {
  preset: 'jest-expo/web',
  setupFiles: ['<rootDir>/jest.setup.js'],
  testMatch: ['<rootDir>/**/*.test.{ts,tsx}'],
  testPathIgnorePatterns: ['/node_modules/', '/build/'],
  moduleNameMapper: {
    '^@pelto/(.*)$': '<rootDir>/src/$1',
    '^@qv/(.*)$': '<rootDir>/$1',
  },
}
