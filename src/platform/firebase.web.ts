/*
 * Only records the options; no Firebase app is started here.
 */
import {record} from './recorder'
import type {FirebaseOptions} from './types'

export const startFirebase = async (options: FirebaseOptions) => record('firebase.startFirebase', options)
