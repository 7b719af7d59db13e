/** Random numbers with a name as their seed: the same name gives the same sequence on every machine. */
export class SeededRandom {
  private seed = 0x811c9dc5

  constructor(readonly name: string) {
    for (const letter of name) this.seed = Math.imul(this.seed ^ (letter.codePointAt(0) ?? 0), 0x01000193)
  }

  /** Like Math.random. */
  chance = () => {
    this.seed = (this.seed + 0x6d2b79f5) | 0
    let mixed = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }

  between = (low: number, high: number) => Math.round(low + this.chance() * (high - low))
  one = <Item>(...items: [Item, ...Item[]]) => items[Math.floor(this.chance() * items.length)] ?? items[0]
  /** Picks `count` of the items, and keeps their order. */
  some = <Item>(items: readonly Item[], count: number) => {
    const places = items.map((_, place) => ({place, draw: this.chance()}))
    const drawn = places.sort((a, b) => a.draw - b.draw).slice(0, count)
    return drawn.sort((a, b) => a.place - b.place).map(({place}) => items[place] as Item)
  }
}
