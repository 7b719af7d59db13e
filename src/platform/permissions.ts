import type {PermissionService as Service} from './permissions.android'

/** Only an Android app must ask beforehand. Elsewhere the device asks by itself when something is used. */
export const PermissionService: typeof Service = {
  requestPermission: async () => true,
  requestMultiplePermission: async () => true,
}
