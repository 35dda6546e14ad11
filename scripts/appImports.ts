// Lets a script import the app's own files, whose imports carry no file endings and name packages.
import { existsSync } from 'node:fs'
import { registerHooks } from 'node:module'

const root = new URL('../', import.meta.url)
const packages = { '@qv/': root, '@pelto/': new URL('src/', root) }

function fileOf(specifier: string, parent?: string) {
  if (specifier.startsWith('.') && parent) return new URL(`${specifier}.ts`, parent)
  for (const [name, folder] of Object.entries(packages))
    if (specifier.startsWith(name)) return new URL(`${specifier.slice(name.length)}.ts`, folder)
}

registerHooks({
  resolve(specifier, context, next) {
    const file = fileOf(specifier, context.parentURL)
    return next(file && existsSync(file) ? file.href : specifier, context)
  },
})
