import {record} from './recorder'

/** A browser gets the newest version with each load of the page. */
export const fetchUpdate = async (deploymentKey?: string) => record('updates.fetchUpdate', deploymentKey)
