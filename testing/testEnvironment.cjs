const BrowserEnvironment = require('./browserEnvironment.cjs')

/** The test DOM still waits for the time-out of a request that has failed, and Jest with it. */
function endTimeOuts(request) {
  const { send } = request
  request.send = function (body) {
    this.addEventListener('loadend', () => {
      this.timeout = 0
    })
    send.call(this, body)
  }
}

/** A page as in the browser version, with what the test DOM lacks, and a sandbox to talk to. */
module.exports = class SandboxEnvironment extends BrowserEnvironment {
  async setup() {
    await super.setup()
    const startSandbox = options => this.startSandbox(options)
    const { crypto, TextEncoder } = globalThis
    // The page's signals are not those that Node's fetch takes.
    const fetch = (address, { signal, ...request } = {}) => globalThis.fetch(address, request)
    for (const [name, value] of Object.entries({ startSandbox, fetch, crypto, TextEncoder }))
      Object.defineProperty(this.global, name, { value, configurable: true, writable: true })
    endTimeOuts(this.global.XMLHttpRequest.prototype)
  }

  async teardown() {
    // What still ends after the tests has nobody to tell, and would fail another file's tests.
    for (const level of ['debug', 'log', 'info', 'warn', 'error'])
      this.global.console[level] = () => {}
    await super.teardown()
  }
}
