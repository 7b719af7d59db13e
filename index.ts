import {registerRootComponent} from 'expo'
import '#/platform/fonts'
import '#/platform/scrolling'
import {App} from '#/app/App'
import {startUp} from '#/app/startUp'

startUp()
registerRootComponent(App)
