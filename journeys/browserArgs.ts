import chromium from '@sparticuz/chromium'

const forGl = /^--(ignore-gpu|in-process-gpu|use-gl|use-angle|enable-unsafe-swiftshader)/

/** How the journeys start the browser. Nothing here needs GL, and its emulation slows every page. */
export const browserArgs = [...chromium.args.filter(it => !forGl.test(it)), '--disable-gpu']
