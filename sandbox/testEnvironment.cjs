const { TestEnvironment } = require('jest-environment-node')
const withLog = require('../testing/withLog.cjs')

/** For tests that speak to a sandbox over HTTP. */
module.exports = class SandboxEnvironment extends withLog(TestEnvironment) {
  async setup() {
    await super.setup()
    this.global.startSandbox = options => this.startSandbox(options)
  }
}
