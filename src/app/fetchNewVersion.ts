import {Platform} from 'react-native'
import {BaseConfig} from '#/platform/BaseConfig'
import {fetchUpdate} from '#/platform/updates'

// As soon as this file loads, which is before all others: a version whose code can't even load must not keep out the
// one that mends it.
fetchUpdate(Platform.OS === 'ios' ? BaseConfig.UPDATES_KEY_IOS : BaseConfig.UPDATES_KEY_ANDROID)
