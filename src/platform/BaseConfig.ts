import {buildConfig} from '#/platform/buildConfig'
import type {SettingName, Settings} from './settings'

const settings = buildConfig.extra?.settings as Settings | undefined
if (!settings) throw new Error('This build has no settings: build it with its app.config.ts.')

/** In a browser, the sandbox is the server that sent the page, so that it can use any port. */
const {location} = globalThis as {location?: {origin?: string}}
const sandbox = location?.origin ?? settings.SANDBOX_URL

const values = Object.fromEntries(
  Object.entries(settings).map(([name, value]) => [name, value.startsWith('/') ? sandbox + value : value]),
) as Record<SettingName, string>

/**
 * The build settings. The hosts lack their domain extension, which serviceUrls.ts adds. An over-the-air update doesn't
 * change them, so code that needs a new setting needs a new build.
 */
export const BaseConfig = {
  ...values,
  CAREER_QNA_BASE_URL: values.USER_DASHBOARD,
  POST_CAREER_QNA_BASE_URL: values.BREVANT_BACKEND_SERVICE,
} as const
