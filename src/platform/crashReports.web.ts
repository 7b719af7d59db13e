import {record} from './recorder'

export const setCrashAttribute = async (key: string, value: string) =>
  record('crashReports.setCrashAttribute', key, value)
export const recordError = async (error: Error) => record('crashReports.recordError', error)
