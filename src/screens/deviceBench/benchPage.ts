/** The bench for simulated devices, opened in a browser at "/device-bench". */
export const benchPage =
  globalThis.location?.pathname === '/device-bench'
    ? async () => (await import('./DeviceBenchScreen')).DeviceBenchScreen
    : undefined
