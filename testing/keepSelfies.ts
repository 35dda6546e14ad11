/*
 * Fills the page's own storage with drawn selfies, then reloads. The list of entries is made in
 * the script; the pictures are drawn in the page, put into IndexedDB under the file names from
 * that list, and the list itself goes to localStorage.
 */
import type { Page } from '@playwright/test'

const dayMs = 24 * 60 * 60 * 1000

/**
 * For scripts and journeys: a phone on which selfies were taken, so many days ago each, the oldest
 * first. The app loads anew.
 */
export async function keepSelfies(page: Page, daysAgo: number[]) {
  const selfies = daysAgo.map((days, index) => {
    const time = new Date(Date.now() - days * dayMs)
    const day = time.toLocaleDateString('en-US')
    const clock = time.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' })
    // The index keeps ids apart and the same in every run: the third selfie's ends in
    // `000000000002`.
    const id = `00000000-0000-4000-8000-${String(index).padStart(12, '0')}`
    return {
      id,
      base64: `${id}.jpg`,
      dateTimeRaw: time.getTime(),
      dateTimeFormatted: `${day}, ${clock.replace(/\s/, ' ')}`,
      caption: `Day ${index + 1}`,
    }
  })
  // This function runs in the browser, where the script's variables don't exist, so the list is
  // handed over as an argument.
  await page.evaluate(async selfies => {
    const opening = indexedDB.open('files', 1)
    // Runs only where the database is new; an existing one of version 1 keeps its store and files.
    opening.onupgradeneeded = () => opening.result.createObjectStore('files')
    await new Promise(resolve => {
      opening.onsuccess = resolve
    })
    for (const [index, { base64 }] of selfies.entries()) {
      const canvas = Object.assign(document.createElement('canvas'), { width: 1080, height: 1440 })
      const pen = canvas.getContext('2d')
      if (!pen) throw new Error('The browser draws nothing')
      const shape = (fill: string, x: number, y: number, width: number, height: number) => {
        pen.fillStyle = fill
        pen.beginPath()
        pen.ellipse(x, y, width, height, 0, 0, 2 * Math.PI)
        pen.fill()
      }
      pen.fillStyle = `hsl(${index * 47} 30% 80%)`
      pen.fillRect(0, 0, 1080, 1440)
      shape('#633F2E', 540, 560, 350, 450)
      shape('#F6D3B0', 540, 660, 290, 390)
      for (const x of [430, 650]) shape('#3C251C', x, 600, 34, 18)
      shape('#D4776F', 540, 850, 90, 24)
      pen.font = '120px sans-serif'
      pen.fillText(String(index + 1), 60, 160)
      const picture = await new Promise(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.85))
      // A transaction ends once it is left idle, so each picture gets its own, opened after the
      // wait for `toBlob`.
      const files = opening.result.transaction('files', 'readwrite').objectStore('files')
      const kept = files.put(picture, `/documents/Pelto/Selfies/${base64}`)
      await new Promise(resolve => {
        kept.onsuccess = resolve
      })
    }
    opening.result.close()
    const state = { selfies, photoInfoFlag: false, sortAscending: false }
    localStorage.setItem('selfie-storage', JSON.stringify({ state, version: 0 }))
  }, selfies)
  // Both storages are complete by now, so the app finds the selfies as it starts.
  await page.reload()
}
