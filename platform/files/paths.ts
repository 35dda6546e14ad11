const scheme = 'file://'

/** A file's path alone */
export const filePath = (address: string) =>
  address.startsWith(scheme) ? address.slice(scheme.length) : address

export const fileAddress = (path: string) => `${scheme}${filePath(path)}`
