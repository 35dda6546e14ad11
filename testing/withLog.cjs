const { createTestLog } = require('./testLog.ts')

/**
 * An environment of Jest in which a test that fails shows what was logged meanwhile, also where it
 * has muted the console with a spy or Jest is silent.
 */
module.exports = Environment =>
  class extends Environment {
    constructor(config, context) {
      super(config, context)
      this.isSilent = config.globalConfig.silent
      this.log = createTestLog()
    }

    async setup() {
      await super.setup()
      const { log, moduleMocker } = this
      const { console } = this.global
      // Jest prints the others itself, with the line of the test that they come from.
      if (this.isSilent)
        for (const level of ['debug', 'log', 'info', 'warn', 'error'])
          console[level] = (...values) => log.note(level, ...values)

      // A test mutes the console with a spy: what goes into that is noted, too.
      const heard = new WeakSet()
      const { spyOn } = moduleMocker
      moduleMocker.spyOn = (object, name, ...rest) => {
        const spy = spyOn.call(moduleMocker, object, name, ...rest)
        if (object !== console || heard.has(spy)) return spy
        heard.add(spy)
        const { mockImplementation } = spy
        spy.mockImplementation = act =>
          mockImplementation((...values) => {
            log.note(name, ...values)
            return act?.(...values)
          })
        return spy
      }
    }

    /** Outside Jest's own modules, as Node runs it: they cannot hold the identity provider's library. */
    startSandbox(options) {
      const { startSandbox } = require('../sandbox/server.ts')
      const onRefusal = refusal => this.log.note('sandbox', refusal)
      return startSandbox({ onRefusal, ...options })
    }

    handleTestEvent({ name, test }) {
      if (name !== 'test_done') return
      const message = test.errors.length > 0 && this.log.latest()
      if (message) test.errors.push({ message })
      this.log.forget()
    }
  }
