const { TestEnvironment } = require('jest-environment-jsdom')
const withLog = require('./withLog.cjs')

/** The page that tests run in, unless they name another environment. */
module.exports = withLog(TestEnvironment)
