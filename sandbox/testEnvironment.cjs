const { TestEnvironment } = require('jest-environment-node')

/**
 * For tests that speak to a sandbox over HTTP. The sandbox runs as Node runs it, unbuilt and
 * outside Jest's own modules, which cannot hold the identity provider's library.
 */
module.exports = class SandboxEnvironment extends TestEnvironment {
  async setup() {
    await super.setup()
    this.global.startSandbox = require('./server.ts').startSandbox
  }
}
