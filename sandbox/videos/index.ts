/*
 * Serves the films stored as MP4 files beside this code, whole or in the range that a player asks
 * for, and answers 404 to any name that `films` does not list.
 */
import { readFile } from 'node:fs/promises'
import { filePart } from '../filePart.ts'
import { type FilmName, films } from '../pictures/films.ts'
import { Refusal, type Service } from '../router.ts'

/** The path of one of our videos: `video('charging')`. */
export const video = (name: FilmName) => `/videos/${name}.mp4`

export const videoService: Service = () => ({
  async 'GET /videos/:file'({ params: { file = '' }, headers }) {
    const name = file.replace(/\.mp4$/, '')
    // Without the ending, `name` equals `file`. This must come before the read, because `file`
    // becomes part of a path there.
    if (name === file || !Object.hasOwn(films, name))
      throw new Refusal(404, { error: `No video "${file}"` })
    return filePart(await readFile(new URL(file, import.meta.url)), 'video/mp4', headers.range)
  },
})
