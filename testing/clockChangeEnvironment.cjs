const BrowserEnvironment = require('./browserEnvironment.cjs')

/**
 * In Berlin, where a day in March has 23 hours and one in October 25. A test can go elsewhere with
 * `setTimeZone`.
 */
module.exports = class ClockChangeEnvironment extends BrowserEnvironment {
  async setup() {
    this.formerZone = process.env.TZ
    process.env.TZ = 'Europe/Berlin'
    await super.setup()
    this.global.setTimeZone = zone => {
      process.env.TZ = zone
    }
  }

  async teardown() {
    if (this.formerZone === undefined) delete process.env.TZ
    else process.env.TZ = this.formerZone
    await super.teardown()
  }
}
