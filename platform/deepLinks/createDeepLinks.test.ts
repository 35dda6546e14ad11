/*
 * Checks that the starting link is heard by the first subscriber alone, and that a link delivered
 * while nobody listens waits for the next one.
 */
import { createDeepLinks } from './createDeepLinks'

const first = 'pelto://invite?sponsorID=US01'
const later = 'pelto://invite?sponsorID=US02'

test('a link is followed once, also where the whole app is drawn anew, and none is lost', async () => {
  const { deepLinks, deliver } = createDeepLinks(first)
  const heard: unknown[] = []
  const draw = () => deepLinks.subscribe(({ params }) => heard.push(params?.['~referring_link']))
  draw().remove()
  draw().remove()
  expect(heard).toEqual([first])
  expect(await deepLinks.latestParams()).toMatchObject({ sponsorID: 'US01' })

  deliver(later)
  draw()
  expect(heard).toEqual([first, later])
})
