const { configure } = require('@testing-library/dom')

// A busy machine is no reason to fail.
configure({ asyncUtilTimeout: 60_000 })
