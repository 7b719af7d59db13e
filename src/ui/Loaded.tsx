import type {ReactNode} from 'react'
import type {Requested} from '#/store/useRequest'
import {ErrorSomethingWentWrong} from './ErrorSomethingWentWrong'
import {TryAgain} from './TryAgain'

interface LoadedProps<Data> {
  request: Pick<Requested<Data>, 'status' | 'data' | 'reload'>
  /** Shows instead of the content while it loads; best a skeleton of it. */
  loader: ReactNode
  /** For a part of a page: shows this line and "Try again" after a failure, instead of a whole error page. */
  lost?: string
  /** Renders the data, which may be empty. */
  children: (data: Data) => ReactNode
}

/** Shows the state of a request (see store/useRequest.ts): loader, error with a retry, or content. */
export function Loaded<Data>({request, loader, lost, children}: LoadedProps<Data>) {
  const {status, data, reload} = request
  if (status === 'loading') return loader
  if (status === 'ready') return children(data as Data)
  return lost ? <TryAgain message={lost} onPress={reload} /> : <ErrorSomethingWentWrong onRetry={reload} />
}
