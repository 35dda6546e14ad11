const { TestEnvironment } = require('jest-environment-jsdom')

/** A page as in the browser version, with what the test DOM lacks, and a sandbox to talk to. */
module.exports = class SignInEnvironment extends TestEnvironment {
  async setup() {
    await super.setup()
    const { startSandbox } = require('../sandbox/server.ts')
    const { fetch, crypto, TextEncoder } = globalThis
    for (const [name, value] of Object.entries({ startSandbox, fetch, crypto, TextEncoder }))
      Object.defineProperty(this.global, name, { value, configurable: true, writable: true })
  }
}
