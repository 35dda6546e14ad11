/** "startTreatment" or "StartTreatment" as "Start treatment". */
export function readableName(name: string) {
  const words = name.replace(/(?<=[a-z])[A-Z]/g, capital => ` ${capital.toLowerCase()}`)
  return words.charAt(0).toUpperCase() + words.slice(1)
}
