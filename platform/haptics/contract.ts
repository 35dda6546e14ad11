/** Lets the phone answer a press with a short pulse, unless its owner has turned that off. */
export type Pulse = () => void
