import type {PermissionService as Service} from './permissions.android'

/** Always granted: outside Android, the system asks the user itself when a feature is first used. */
export const PermissionService: typeof Service = {
  requestPermission: async () => true,
  requestMultiplePermission: async () => true,
}
