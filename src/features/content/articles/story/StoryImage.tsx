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

/** A picture. The package gives up on one that has failed, so it is mounted again as soon as it can be loaded. */
export const StoryImage: CustomBlockRenderer = props => {
  const image = useIMGElementProps(props)
  const [mounts, setMounts] = useState(0)
  return <ImageOnce key={mounts} image={image} onFound={() => setMounts(mounts + 1)} />
}

function ImageOnce({image, onFound}: {image: IMGElementProps; onFound: () => void}) {
  const state = useIMGElementState(image)
  return (
    <IMGElementContainer {...image.containerProps} style={state.containerStyle}>
      {state.type === 'success' && <IMGElementContentSuccess {...state} />}
      {state.type === 'loading' && <IMGElementContentLoading {...state} />}
      {state.type === 'error' && (
        <>
          <IMGElementContentError {...state} />
          {state.source.uri && <FailedPicture uri={state.source.uri} onFound={onFound} />}
        </>
      )}
    </IMGElementContainer>
  )
}
