import {record} from './recorder'
import type {RequestTiming} from './types'

export function startTiming(url: string, method: string): RequestTiming | undefined {
  return {
    stop: (status, contentType) => record('requestTiming', {url, method, status, contentType}),
  }
}
