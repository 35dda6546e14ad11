/*
 * Checks which key and identifier `pushLink` finds in the various fields of a push, and when it
 * finds none.
 */
import { pushLink } from './pushLink'

// A push from Insider is read in one field only, so its `^d` is ignored. `SELFIETIMELINE` comes
// back in the spelling of the known key.
test.each([
  [{ source: 'Insider', ins_dl_url_scheme: 'pelto://product/01001234' }, 'product/01001234'],
  [{ source: 'Insider', '^d': 'pelto://product/01001234' }, undefined],
  [
    { 'com.urbanairship.actions': '{"^d":"pelto://promotion/winter-glow"}' },
    'promotion/winter-glow',
  ],
  [{ '^d': 'pelto://SELFIETIMELINE' }, 'selfieTimeline'],
  [{ 'com.urbanairship.actions': '{"^t":"news"}', url: 'pelto://devices' }, 'devices'],
  [{ deep_link: 'pelto://myProfile' }, 'myProfile'],
  [{ '^d': 'pelto://home' }, 'home'],
  [{ '^d': 'https://web.example/devices' }, undefined],
  [{ '^d': 'devices' }, undefined],
  [{}, undefined],
])('the link of %j is %s', (extras: Record<string, string>, link) => {
  expect(pushLink({ pushPayload: { alert: '', extras } })).toBe(link)
})
