import {Component, type ReactNode} from 'react'
import {recordError} from '#/platform/crashReports'

interface Props {
  children: ReactNode
  /** Stands in the place of the children once they can't be drawn. `retry` draws them anew. */
  fallback: (retry: () => void) => ReactNode
}

/** An error while drawing goes no further than here. It is reported, since nobody else hears of it. */
export class ErrorBoundary extends Component<Props, {hasFailed: boolean}> {
  state = {hasFailed: false}
  static getDerivedStateFromError = () => ({hasFailed: true})

  componentDidCatch(error: Error) {
    recordError(error)
  }

  retry = () => this.setState({hasFailed: false})

  render() {
    return this.state.hasFailed ? this.props.fallback(this.retry) : this.props.children
  }
}
