/** Numbers the questions about a list, so that no answer replaces that to a later one. */
export class Questions {
  #asked = 0
  #answered = 0

  ask(): number {
    this.#asked += 1
    return this.#asked
  }
  isLatest = (question: number) => question === this.#asked
  isNews(question: number): boolean {
    if (question < this.#answered) return false
    this.#answered = question
    return true
  }
  /** Has the answers that are still on their way dropped. */
  forget() {
    this.#answered = this.#asked + 1
  }
}
