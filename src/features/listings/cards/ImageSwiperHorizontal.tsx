/**
 * Renders nothing, whichever images it is given, and ignores `onClickImage`.
 */
export interface ImageSwiperHorizontalProps {
  listOfImages?: string[] | string
  onClickImage?: () => void
}

export function ImageSwiperHorizontal(_: ImageSwiperHorizontalProps) {
  return null
}
