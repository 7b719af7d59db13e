import {getPerformance, type HttpMethod, httpMetric} from '@react-native-firebase/perf'
import {quietly} from './quietly'
import type {RequestTiming} from './types'

/** Starts measuring a request. Returns nothing if that fails, since the request must be sent anyway. */
export function startTiming(url: string, method: string): RequestTiming | undefined {
  try {
    const metric = httpMetric(getPerformance(), url, method.toUpperCase() as HttpMethod)
    quietly(() => metric.start())
    return {
      stop: (status, contentType) =>
        quietly(() => {
          metric.setHttpResponseCode(status)
          metric.setResponseContentType(contentType ?? null)
          return metric.stop()
        }),
    }
  } catch {}
}
