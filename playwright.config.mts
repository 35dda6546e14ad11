/*
 * Has Playwright run the journeys four at a time in a Chromium that comes from a package, in a
 * window of a phone's size, with a screenshot kept of a failure.
 */
import { defineConfig } from '@playwright/test'
import chromium from '@sparticuz/chromium'
import { browserArgs } from './journeys/browser.ts'

export default defineConfig({
  testDir: 'journeys',
  testMatch: '**/*.journey.ts',
  outputDir: 'build/journeys',
  fullyParallel: true,
  workers: 4,
  // A busy machine is no reason to fail.
  timeout: 60_000,
  expect: { timeout: 15_000 },
  forbidOnly: Boolean(process.env.CI),
  use: {
    viewport: { width: 390, height: 844 },
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: await chromium.executablePath(), args: browserArgs },
  },
})
