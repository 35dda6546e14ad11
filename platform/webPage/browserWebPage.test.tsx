/*
 * Sends window messages as if from the page's iframe, and checks which address each is reported
 * with.
 */
import { render } from '@testing-library/react'
import { WebPage } from '.'

test('a message is its sender’s, whichever page has come since', () => {
  const heard: string[] = []
  const { container } = render(
    <WebPage address="about:blank" onMessage={({ address }) => heard.push(address)} />,
  )
  const source = container.querySelector('iframe')?.contentWindow
  // An opaque origin arrives as the text "null".
  for (const origin of ['https://other.example', 'null'])
    window.dispatchEvent(new MessageEvent('message', { data: '{}', origin, source }))
  // Has no source, so it is not the frame's and must not be heard.
  window.dispatchEvent(new MessageEvent('message', { data: '{}', origin: 'https://a.example' }))
  expect(heard).toEqual(['https://other.example', expect.not.stringContaining('http')])
})
