const pressables = ['checkbox', 'combobox', 'radio', 'switch', 'tab']
  .map(role => `[role="${role}"]`)
  .join()

/**
 * In a browser, pressables know the space bar on buttons alone: elsewhere it would scroll the page. And
 * they leave Enter on a link to the browser, which knows it only where the link has an address.
 */
export function pressWithKeys() {
  document.addEventListener('keydown', event => {
    const { target } = event
    if (event.key !== ' ' || event.defaultPrevented) return
    // Elements of the browser's own press themselves.
    if (!(target instanceof HTMLDivElement) || !target.matches(pressables)) return
    event.preventDefault()
    if (!event.repeat) target.click()
  })
  const pressLink = ({ key, target, repeat }: KeyboardEvent) => {
    if (key !== 'Enter' || repeat || !(target instanceof HTMLElement)) return
    if (target.matches('[role="link"]:not([href])')) target.click()
  }
  // A pressable lets nobody above it hear of the key.
  document.addEventListener('keydown', pressLink, { capture: true })
}
