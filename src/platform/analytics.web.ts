import {record} from './recorder'
import type {Properties} from './types'

export const logEvent = async (name: string, properties?: Properties) =>
  record('analytics.logEvent', name, properties)
export const logScreen = async (screen_name: string, screen_class: string) =>
  record('analytics.logScreen', screen_name, screen_class)
