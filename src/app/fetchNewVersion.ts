import {Platform} from 'react-native'
import {BaseConfig} from '#/platform/BaseConfig'
import {fetchUpdate} from '#/platform/updates'

// Runs on import, before any other file loads, so that a version whose code doesn't load can still be replaced.
fetchUpdate(Platform.OS === 'ios' ? BaseConfig.UPDATES_KEY_IOS : BaseConfig.UPDATES_KEY_ANDROID)
