import {PLATFORM} from '#/core/flags'
import {showAlert} from '#/platform/alert'
import {BaseConfig} from '#/platform/BaseConfig'
import {openStorePage} from '#/platform/links'

const {APP_ID, APP_ID_IOS} = BaseConfig

const STORE =
  PLATFORM === 'ios'
    ? {page: `https://apps.apple.com/app/id${APP_ID_IOS}`, missing: 'Please check for the App Store'}
    : {page: `market://details?id=${APP_ID}`, missing: 'Please check for Google Play Store'}

/** Opens the app's page in the store, where it is rated and updated. */
export const openStore = () => openStorePage(STORE.page).catch(() => showAlert(STORE.missing))
