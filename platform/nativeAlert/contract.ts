/** The phone's own dialog with one button, "OK", that only closes it. */
export type NativeAlert = (title: string, message: string) => void
