import {Component, type ReactNode} from 'react'
import {recordError} from '#/platform/crashReports'

interface Props {
  children: ReactNode
  /** Shows in place of the children after an error. `retry` renders them again. */
  fallback: (retry: () => void) => ReactNode
}

/** Catches errors of rendering, and reports them. */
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
