/*
 * Moves small blobs through the browser's files to check that a picture lies in one place alone:
 * among the selfies once it is saved, or where it was if saving fails. `bench` picks the platform
 * and makes single file operations fail, and is reset before each test.
 */
import { keepForNow, readFile } from '@qv/platform/files/browserFiles'
import { deleteSelfieFromStorage, moveSelfieToStorage, SelfieFileSystem } from './selfieFiles'

const { selfieFileDirectory, platformDependentFilePath } = SelfieFileSystem
const name = '1.jpg'
const takePicture = () => `file://${keepForNow(new Blob(['A face']))}`
const save = (picture: string) =>
  moveSelfieToStorage(picture, `${selfieFileDirectory}${name}`, 'Not saved')

beforeEach(() => bench.reset())

test.each(['ios', 'android'] as const)(
  'a picture moves among the selfies of an %s phone, and is gone once it is deleted',
  async platform => {
    bench.phone({ platform })
    const picture = takePicture()
    expect(await save(picture)).toBe(true)
    expect(await readFile(picture)).toBeUndefined()
    // Read through the same function as the screens use, so Android's file address is tried as
    // well as the plain path.
    expect(await readFile(platformDependentFilePath(name))).toBeDefined()
    expect(await deleteSelfieFromStorage(name, 'Not deleted')).toBe(true)
    expect(await readFile(platformDependentFilePath(name))).toBeUndefined()
  },
)

// The folder is made before the move, so the first case fails with the move not yet begun.
test.each([{ makeFolder: 'fails' }, { move: 'fails' }] as const)(
  'a picture that cannot be saved, as %j, stays where it was',
  async refusal => {
    const picture = takePicture()
    bench.files(refusal)
    await expect(save(picture)).rejects.toThrow('Not saved')
    expect(await readFile(picture)).toBeDefined()
  },
)

test('a picture that has gone by itself counts as deleted, one that the phone holds does not', async () => {
  expect(await deleteSelfieFromStorage('gone.jpg', 'Not deleted')).toBe(true)
  await save(takePicture())
  bench.files({ remove: 'fails' })
  await expect(deleteSelfieFromStorage(name, 'Not deleted')).rejects.toThrow('Not deleted')
  expect(await readFile(platformDependentFilePath(name))).toBeDefined()
})
