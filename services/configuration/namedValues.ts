/** Values that parts of the app, or a tool attached to it, can leave for each other. */
const values = new Map<string, unknown>()

export const setValue = (name: string, value: unknown) => void values.set(name, value)
export const getValue = (name: string) => values.get(name)
