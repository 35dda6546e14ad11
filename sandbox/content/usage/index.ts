/**
 * Marks the file as a module, though it exports nothing.
 */
export {}
