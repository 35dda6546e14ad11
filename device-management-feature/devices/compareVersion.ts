const parts = (version: string) => version.split('.').map(part => Number.parseInt(part, 10) || 0)

/** Below 0 when the first version is older, above 0 when it is newer. */
export function compareVersion(version: string, other: string): number {
  const [own, others] = [parts(version), parts(other)]
  for (let index = 0; index < Math.max(own.length, others.length); index++) {
    const difference = (own[index] ?? 0) - (others[index] ?? 0)
    if (difference !== 0) return difference
  }
  return 0
}

/** Whether a device is known to have newer firmware than before */
export const isNewerVersion = (now: string | undefined, before: string | undefined): boolean =>
  Boolean(now && before && compareVersion(now, before) > 0)
