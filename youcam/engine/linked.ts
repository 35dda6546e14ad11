/** A native module, or an error that names the one that this build does not have. */
export function linked<T>(module: T | undefined, name: string): T {
  if (!module) throw new Error(`This build has no ${name}: its native module is not linked`)
  return module
}
