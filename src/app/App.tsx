import {useEffect} from 'react'
import {Provider} from 'react-redux'
import {PLATFORM} from '#/core/flags'
import {Navigators} from '#/navigation/Navigators'
import {BaseConfig} from '#/platform/BaseConfig'
import {startFirebase} from '#/platform/firebase'
import {appStore} from '#/store/appStore'
import {ErrorBoundary} from '#/ui/ErrorBoundary'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {NoticePlace} from '#/ui/notices'
import {ScreenLayers} from '#/ui/OverScreen'

const firebaseApp =
  PLATFORM === 'ios'
    ? {appId: BaseConfig.FIREBASE_APP_ID_IOS, apiKey: BaseConfig.FIREBASE_API_KEY_IOS}
    : {appId: BaseConfig.FIREBASE_APP_ID_ANDROID, apiKey: BaseConfig.FIREBASE_API_KEY_ANDROID}

const firebaseOptions = {
  ...firebaseApp,
  clientId: BaseConfig.FIREBASE_CLIENT_ID,
  databaseURL: '',
  storageBucket: '',
  messagingSenderId: BaseConfig.FIREBASE_PROJECT_NUMBER,
  projectId: BaseConfig.FIREBASE_PROJECT_ID,
}

export function App() {
  useEffect(() => {
    startFirebase(firebaseOptions)
  }, [])

  return (
    <ErrorBoundary fallback={retry => <ErrorSomethingWentWrong onRetry={retry} />}>
      <Provider store={appStore}>
        <ScreenLayers>
          <Navigators />
          <NoticePlace />
        </ScreenLayers>
      </Provider>
    </ErrorBoundary>
  )
}
