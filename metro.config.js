const {createHash} = require('node:crypto')
const http = require('node:http')
const {getConfig} = require('expo/config')
const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
config.resolver.assetExts.push('woff2')

// For `npm run dev`: forwards the sandbox's paths, so that the app finds the backend at its own address.
const {SANDBOX_PORT: port, SANDBOX_PATHS: paths} = process.env
if (port)
  config.server.enhanceMiddleware = devServer => (request, response, next) => {
    if (!new RegExp(paths).test(request.url)) return devServer(request, response, next)
    const {method, url: path, headers} = request
    const forwarded = http.request({host: 'localhost', port, method, path, headers}, answer => {
      response.writeHead(answer.statusCode, answer.headers)
      answer.pipe(response)
    })
    forwarded.on('error', () => response.destroy())
    request.pipe(forwarded)
  }

// A browser build contains the build settings, so each set of them needs its own cache. SANDBOX_URL is left out: a
// browser doesn't use it, and `npm run dev` changes it.
const {exp} = getConfig(__dirname, {isPublicConfig: true, skipSDKVersionRequirement: true})
const settings = JSON.stringify(exp, (name, value) => (name === 'SANDBOX_URL' ? undefined : value))
config.cacheVersion = createHash('sha256').update(settings).digest('hex')

module.exports = config
