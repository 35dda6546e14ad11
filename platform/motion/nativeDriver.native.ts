/** Whether views can follow a list without the JavaScript thread. */
export const hasNativeDriver = true
