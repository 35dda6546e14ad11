/** There in tests that name `sandbox/testEnvironment.cjs` as their environment. */
declare var startSandbox: typeof import('./server.ts').startSandbox
