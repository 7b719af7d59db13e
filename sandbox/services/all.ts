/** Every service of the sandbox. A new one is a file in this folder and a name here. */
import type {Service} from '../service'
import {customerAuth} from './customerAuth'
import {ipLookUp} from './ipLookUp'
import {publicApi} from './publicApi'
import {webSite} from './webSite'

export const services: Service[] = [customerAuth, ipLookUp, publicApi, webSite]
