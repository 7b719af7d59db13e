import {getPerformance, type HttpMethod, httpMetric} from '@react-native-firebase/perf'
import {quietly} from './quietly'
import type {RequestTiming} from './types'

/** Starts to measure a request. A request that can't be measured must go out all the same: then the answer is nothing. */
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
