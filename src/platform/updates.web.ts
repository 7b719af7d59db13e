import {record} from './recorder'

/** Only recorded, since a browser loads the newest version with the page. */
export const fetchUpdate = async (deploymentKey?: string) => record('updates.fetchUpdate', deploymentKey)
