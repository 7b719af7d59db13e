import {requireNativeModule} from 'expo'
import type {BuildConfig} from './types'

/**
 * The app.config.ts of this build. `Constants.expoConfig` isn't used, since an over-the-air update replaces it with the
 * configuration of the machine that published the update, which may have other settings, or none.
 */
const {manifest} = requireNativeModule<{manifest: BuildConfig | string}>('ExponentConstants')

// Android returns it as JSON.
export const buildConfig: BuildConfig = typeof manifest === 'string' ? JSON.parse(manifest) : manifest
