import {record} from './recorder'
import type {AttributedLink, AttributionOptions} from './types'

export const startAttribution = async (options: AttributionOptions) =>
  record('attribution.startAttribution', options)

export function onAttributedLink(listener: (event: AttributedLink) => void) {
  record('attribution.onAttributedLink', listener)
  return () => {}
}
export function onInstallData(listener: (event: unknown) => void) {
  record('attribution.onInstallData', listener)
  return () => {}
}
