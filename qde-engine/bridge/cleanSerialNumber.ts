const verticalTab = '\u000b'
const writtenVerticalTab = '\\u000b'

/** Body devices send a stray vertical tab, sometimes spelt out, in front of their serial number. */
export const cleanSerialNumber = (serialNumber: string) =>
  serialNumber.startsWith(verticalTab) || serialNumber.startsWith(writtenVerticalTab)
    ? serialNumber.replace(writtenVerticalTab, '').replace(verticalTab, '')
    : serialNumber
