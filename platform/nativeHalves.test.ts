/** @jest-environment node */
import { existsSync, globSync } from 'node:fs'
import path from 'node:path'

test("no browser's half takes the place of the one for phones", () => {
  const cwd = path.dirname(__dirname)
  const exclude = ['**/node_modules', 'build', 'ios', 'android']
  const halves = globSync('**/*.{native,ios,android}.tsx', { cwd, exclude })
  expect(halves).toContain('platform/aboveModals/index.native.tsx')
  // Metro tries all names that end in ".ts" before any in ".tsx".
  const hiding = halves
    .map(half => half.replace(/\.\w+\.tsx$/, '.ts'))
    .filter(other => existsSync(path.join(cwd, other)))
  expect(hiding.map(file => `Rename ${file} to ${file}x`)).toEqual([])
})
