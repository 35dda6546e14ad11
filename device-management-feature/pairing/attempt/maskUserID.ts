/** Hides the characters from `first` to `last`, both included; a text that does not reach so far stays. */
export const maskUserID = (id: string, first: number, last: number, mask: string) =>
  first < 0 || last >= id.length || first > last
    ? id
    : id.slice(0, first) + mask.repeat(last - first + 1) + id.slice(last + 1)
