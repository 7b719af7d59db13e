import {type ComponentType, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {SplashLogo} from '#/navigation/SplashLogo'
import {THEME_COLORS} from '#/ui/theme'

const RETRY_MS = 2000

let started: Promise<void> | undefined

async function loadApp() {
  // In this order: startUp.ts fetches an update before other code loads, which may fail.
  const [{startUp}, {App}] = await Promise.all([import('./startUp'), import('./App')])
  // After Android's back button closes the app, the same process may render it again.
  started ??= startUp()
  await started
  return App
}

/** Shows the splash while the rest of the app loads. Each import of this file delays the first frame. */
export function Start() {
  const [App, setApp] = useState<ComponentType>()

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const load = () =>
      loadApp().then(
        app => setApp(() => app),
        () => {
          timer = setTimeout(load, RETRY_MS)
        },
      )
    load()
    return () => clearTimeout(timer)
  }, [])

  if (App) return <App />
  return (
    <View style={styles.page}>
      <SplashLogo isFirst />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: THEME_COLORS.PURPLE_MAIN},
})
