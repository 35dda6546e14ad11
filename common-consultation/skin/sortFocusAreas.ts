type Area = { key?: string }

/**
 * The areas that a consultation works on, and the others. Who has chosen none works on the concerns,
 * which matter most by what is known of their skin. Areas that are both come first.
 */
export function sortFocusAreas<Item extends Area>(
  areas: Item[],
  chosen: readonly string[],
  concerns: readonly string[],
) {
  const keys = chosen.length > 0 ? chosen : concerns
  const isListed = ({ key = '' }: Area) => keys.includes(key)
  const points = ({ key = '' }: Area) => (concerns.includes(key) ? 10 : 0)
  const listed = areas.filter(isListed).sort((one, other) => points(other) - points(one))
  return { listed, others: areas.filter(area => !isListed(area)) }
}
