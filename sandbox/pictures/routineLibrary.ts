export const routineLibrary = {}
