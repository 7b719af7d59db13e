import {requireNativeModule} from 'expo'
import type {BuildConfig} from './types'

/**
 * What app.config.ts said when this app was built. An over-the-air update brings a configuration of its own, made
 * wherever that was published: the app would run with its settings, or with none at all.
 */
const {manifest} = requireNativeModule<{manifest: BuildConfig | string}>('ExponentConstants')

// Android hands it over as text.
export const buildConfig: BuildConfig = typeof manifest === 'string' ? JSON.parse(manifest) : manifest
