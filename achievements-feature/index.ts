/** Starts the achievements. There is nothing to start until they exist. */
export async function init(): Promise<void> {}

/** Forgets the former person's achievements. */
export function reset(): void {}
