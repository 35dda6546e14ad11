/** A state that a device reports for some steps of its run, whatever it really does. */
export type Report = { state: number; left: number }

/** What is left of it a step later. */
export const nextReport = (report: Report | undefined): Report | undefined =>
  report?.left ? { ...report, left: report.left - 1 } : undefined
