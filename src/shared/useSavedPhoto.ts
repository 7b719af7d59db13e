import type {PickedPhoto} from '#/platform/photos'
import {usePassingDraft} from '#/store/drafts'

/** The profile photo that was saved last, to show it while it uploads. */
export const useSavedPhoto = () => usePassingDraft<PickedPhoto | undefined>('saved profile photo', undefined)
