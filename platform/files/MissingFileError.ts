/**
 * Lets callers tell a file that is not there from other failures.
 */
export class MissingFileError extends Error {
  constructor(path: string) {
    super(`There is no file ${path}`)
    this.name = 'MissingFileError'
  }
}
