/** What a routine for the body is good for. These numbers travel to the services. */
export const CorvessaRoutineType = { restore: 0, revitalize: 1, recover: 2 } as const
export type CorvessaRoutineType = (typeof CorvessaRoutineType)[keyof typeof CorvessaRoutineType]
