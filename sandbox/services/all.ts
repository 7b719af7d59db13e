/** Every service of the sandbox. A new one is a file in this folder and a name here. */
import type {Service} from '../service'
import {customerAuth} from './customerAuth'
import {examListing} from './exams'
import {ipLookUp} from './ipLookUp'
import {listing} from './listing'
import {publicApi} from './publicApi'
import {webSite} from './webSite'

export const services: Service[] = [customerAuth, examListing, ipLookUp, listing, publicApi, webSite]
