type NativeAlertButton = { text: string; onPress?: () => void }

/** The phone's own dialog. Its one button, "OK" if none is given, closes it. */
export type NativeAlert = (title: string, message: string, button?: NativeAlertButton) => void
