import {
  type CustomBlockRenderer,
  IMGElementContainer,
  IMGElementContentError,
  IMGElementContentLoading,
  IMGElementContentSuccess,
  type IMGElementProps,
  useIMGElementProps,
  useIMGElementState,
} from '@native-html/render'
import {useState} from 'react'
import {FailedPicture} from '#/ui/Picture'

/**
 * A picture. The package gives up on one that has failed, so it is mounted again when it can be loaded. Only once: the
 * package can't show an SVG on phones, and would fail again each time.
 */
export const StoryImage: CustomBlockRenderer = props => {
  const image = useIMGElementProps(props)
  const [isRetry, setRetry] = useState(false)
  return <ImageOnce key={`${isRetry}`} image={image} onFound={isRetry ? undefined : () => setRetry(true)} />
}

function ImageOnce({image, onFound}: {image: IMGElementProps; onFound?: () => void}) {
  const state = useIMGElementState(image)
  // A table's cell has less room than the text.
  const {width, height} = state.dimensions
  const dimensions = {width, height, maxWidth: '100%'}
  const imageStyle = {height: 'auto', aspectRatio: width / height} as const
  return (
    <IMGElementContainer {...image.containerProps} style={state.containerStyle}>
      {state.type === 'success' && (
        <IMGElementContentSuccess {...state} dimensions={dimensions} imageStyle={imageStyle} />
      )}
      {state.type === 'loading' && <IMGElementContentLoading {...state} dimensions={dimensions} />}
      {state.type === 'error' && (
        <>
          <IMGElementContentError {...state} dimensions={dimensions} />
          {onFound && <FailedPicture uri={`${state.source.uri}`} onFound={onFound} />}
        </>
      )}
    </IMGElementContainer>
  )
}
