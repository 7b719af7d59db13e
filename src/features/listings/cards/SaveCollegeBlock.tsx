export interface SaveCollegeBlockProps {
  status?: boolean
  /** While the promise it answers is open, the bookmark shows the new state; then it follows `status`. */
  onSelect: () => unknown
}

export function SaveCollegeBlock(_: SaveCollegeBlockProps) {
  return null
}
