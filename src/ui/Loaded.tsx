import type {ReactNode} from 'react'
import type {Requested} from '#/store/useRequest'
import {ErrorSomethingWentWrong} from './ErrorSomethingWentWrong'
import {TryAgain} from './TryAgain'

interface LoadedProps<Data> {
  request: Pick<Requested<Data>, 'status' | 'data' | 'reload'>
  /** Stands in the place of the content, best in its shape. */
  loader: ReactNode
  /** For a part of a page: one line says that it failed, and the rest of the page stays as it is. */
  lost?: string
  /** For a page whose header comes with its content. */
  onBack?: () => void
  /** Told the data, which a backend may well leave empty. */
  children: (data: Data) => ReactNode
}

/** What a screen has asked for (see store/useRequest.ts): its loader, its failure with a way on, or its content. */
export function Loaded<Data>({request, loader, lost, onBack, children}: LoadedProps<Data>) {
  const {status, data, reload} = request
  if (status === 'loading') return loader
  if (status === 'ready') return children(data as Data)
  return lost ? (
    <TryAgain message={lost} onPress={reload} />
  ) : (
    <ErrorSomethingWentWrong onBackPress={onBack} onRetry={reload} />
  )
}
