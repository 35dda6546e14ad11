/** Which of the device's alerts are on in a zone. */
export type ZoneAlertDetails = { pressure: boolean; movement: boolean }

/** One step of a treatment on the device. */
export type Zone = {
  zoneNumber: number
  /** The treated parts of the face, one bit for each. */
  areaBitField: number
  /** Whole seconds. */
  duration: number
  alertDetails: ZoneAlertDetails
}

/** A facial treatment as a slot of the device holds it. */
export class Treatment {
  slotNumber: number
  treatmentUuid: string
  treatmentName: string
  red: number
  green: number
  blue: number
  /** Seconds. */
  totalTreatmentTime: number
  zones: Zone[]

  /** Takes these fields and no others, so that nothing else goes to the device. */
  constructor(fields: Treatment) {
    this.slotNumber = fields.slotNumber
    this.treatmentUuid = fields.treatmentUuid
    this.treatmentName = fields.treatmentName
    this.red = fields.red
    this.green = fields.green
    this.blue = fields.blue
    this.totalTreatmentTime = fields.totalTreatmentTime
    this.zones = fields.zones
  }
}
