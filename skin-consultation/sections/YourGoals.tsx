/** What somebody would like to care about first */
export const YourGoals = () => null
