import {registerRootComponent} from 'expo'
import '#/platform/fonts'
import '#/platform/scrolling'
import {Start} from '#/app/Start'

registerRootComponent(Start)
