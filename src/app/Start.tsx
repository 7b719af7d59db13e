import {type ComponentType, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {SplashLogo} from '#/navigation/SplashLogo'
import {THEME_COLORS} from '#/ui/theme'

const RETRY_MS = 2000

let started: Promise<void> | undefined

async function loadApp() {
  // In this order: the first asks for a newer version before anything else, whatever becomes of the rest.
  const [{startUp}, {App}] = await Promise.all([import('./startUp'), import('./App')])
  // Android keeps the code of an app that was left by its back button, and draws it anew.
  started ??= startUp()
  await started
  return App
}

/**
 * The splash, which needs little code and so shows soon, and behind it everything else. Whatever this file imports
 * keeps the first frame waiting.
 */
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
