// What jsdom lacks and the app's libraries ask for while they load.
globalThis.matchMedia ??= query => ({
  matches: false,
  media: query,
  addEventListener() {},
  removeEventListener() {},
  addListener() {},
  removeListener() {},
})
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}
URL.createObjectURL ??= () => 'blob:file'
URL.revokeObjectURL ??= () => {}
globalThis.fetch ??= () => Promise.reject(new Error('No network in unit tests'))

// jsdom cannot draw, so the boxes of animations stay empty, as when the library does not load.
jest.mock('lottie-web/build/player/lottie_light', () => {
  throw new Error('No animations in unit tests')
})
