import {publicRoute, service} from '../service'

/** The two public services that return a device's own IP address. */
export const ipLookUp = service('ip', app => {
  app.get('/', publicRoute, async ({ip}) => ({ip}))
  app.get('/json/', publicRoute, async ({ip}) => ({
    IPv4: ip,
    city: 'New Delhi',
    state: 'Delhi',
    country_name: 'India',
  }))
})
