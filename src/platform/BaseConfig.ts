import {buildConfig} from '#/platform/buildConfig'
import type {SettingName, Settings} from './settings'

const settings = buildConfig.extra?.settings as Settings | undefined
if (!settings) throw new Error('This build has no settings: build it with its app.config.ts.')

/** In a browser the sandbox is wherever the page came from, so that it can use any port. */
const {location} = globalThis as {location?: {origin?: string}}
const sandbox = location?.origin ?? settings.SANDBOX_URL

const values = Object.fromEntries(
  Object.entries(settings).map(([name, value]) => [name, value.startsWith('/') ? sandbox + value : value]),
) as Record<SettingName, string>

/**
 * The build settings, fixed while the app runs. A service's host goes without its domain extension. They stay those of
 * the build when an over-the-air update replaces the code: what needs a new setting needs a new version of the app.
 */
export const BaseConfig = {
  ...values,
  CAREER_QNA_BASE_URL: values.USER_DASHBOARD,
  POST_CAREER_QNA_BASE_URL: values.BREVANT_BACKEND_SERVICE,
} as const
