const pressables = ['checkbox', 'combobox', 'radio', 'switch', 'tab']
  .map(role => `[role="${role}"]`)
  .join()

/** In a browser, pressables know the space bar on buttons alone: elsewhere it would scroll the page. */
export function pressWithSpaceBar() {
  document.addEventListener('keydown', event => {
    const { target } = event
    if (event.key !== ' ' || event.defaultPrevented) return
    // Elements of the browser's own press themselves.
    if (!(target instanceof HTMLDivElement) || !target.matches(pressables)) return
    event.preventDefault()
    if (!event.repeat) target.click()
  })
}
