/**
 * The backend on your own machine. One server on one origin serves the app's pages, and every service under its own
 * prefix with any domain extension, as in /listing.com/api/1/exams/listing.
 *
 *   service.ts    how to write a service             services/    one file for each service
 *   state.ts      data that survives restarts        controls.ts  request log, faults and settings, for tests
 *   accounts.ts   accounts and logins                media.ts     pictures
 *   webPage.ts    the web sites’ pages               pdf.ts       documents
 */
import path from 'node:path'
import {promisify} from 'node:util'
import {gzip} from 'node:zlib'
import fastify, {type FastifyError, type FastifyInstance, type FastifyRequest} from 'fastify'
import {readSettings} from '../src/platform/settings'
import {addControls} from './controls'
import {screenOf} from './deepLinks'
import {serveFolder} from './files'
import {addMedia} from './media'
import {HttpError} from './service'
import {services} from './services/all'
import {openState, saveState, saveStateSoon} from './state'
import {appOnlyPage, problemPage} from './webPage'

const compress = promisify<string | Buffer, object, Buffer>(gzip)

const {WEB_API_KEY} = readSettings(process.env)
const prefixes = [...new Set(services.flatMap(service => service.prefixes))].join('|')
const withExtension = new RegExp(`^/(${prefixes})(\\.[\\w-]+)+(?=[/?]|$)`)
/**
 * Matches the sandbox's paths, for another server that serves the app's pages and proxies these, as in `npm run dev`.
 */
export const ownPaths = `^/(sandbox|media|(${prefixes})(\\.[\\w-]+)*)/`
const relativeUrl = new RegExp(`(["'])(/(?:media|(?:${prefixes})\\.[\\w.-]+)/)`, 'g')

interface Options {
  /** The exported browser build. */
  app?: string
  /** The file for the state. Without one, the state is lost when the server stops. */
  stateFile?: string
}

export function createSandbox({app: appFolder, stateFile}: Options = {}): FastifyInstance {
  openState(stateFile)
  const app = fastify({
    bodyLimit: 30_000_000,
    forceCloseConnections: true,
    // Pictures are named after colleges, some of which have long names.
    routerOptions: {ignoreDuplicateSlashes: false, maxParamLength: 1000},
    rewriteUrl: ({url = '/'}) => url.replace(withExtension, '/$1'),
  })

  app.addContentTypeParser<string>(
    'application/x-www-form-urlencoded',
    {parseAs: 'string'},
    async (_request: FastifyRequest, body: string) => Object.fromEntries(new URLSearchParams(body)),
  )
  app.addContentTypeParser<Buffer>(
    'multipart/form-data',
    {parseAs: 'buffer'},
    async ({headers}: FastifyRequest, body: Buffer) =>
      new Response(new Uint8Array(body), {
        headers: {'content-type': headers['content-type'] ?? ''},
      }).formData(),
  )
  app.setErrorHandler((error: FastifyError | HttpError, {headers}, reply) => {
    const status = error.statusCode ?? 500
    if (status >= 500) console.error(error)
    if (headers.accept?.includes('text/html'))
      return reply.code(status).type('text/html').send(problemPage(status, error))
    const data = error instanceof HttpError ? error.data : undefined
    return reply.code(status).send({result: false, message: error.message, data})
  })
  app.setNotFoundHandler(({method, originalUrl, headers, protocol, host}, reply) => {
    if (!headers.accept?.includes('text/html'))
      return reply.code(404).send({result: false, message: `The sandbox has no ${method} ${originalUrl}`})
    const address = `${protocol}://${host}${originalUrl}`
    const isInApp = screenOf(address).screen !== null
    return reply
      .code(isInApp ? 200 : 404)
      .type('text/html')
      .send(isInApp ? appOnlyPage(address) : problemPage(404))
  })
  app.addHook('onClose', async () => saveState())
  app.addHook('onSend', async (request, reply, payload) => {
    const isJson =
      typeof payload === 'string' &&
      // The request log shows URLs unchanged.
      request.routeOptions.url !== '/sandbox/requests' &&
      `${reply.getHeader('content-type')}`.includes('json')
    return isJson ? payload.replace(relativeUrl, `$1${request.protocol}://${request.host}$2`) : payload
  })
  // Compresses like real backends, so that measurements on a slow connection are realistic.
  app.addHook('onSend', async ({headers}, reply, payload) => {
    const isText = /text|json|svg/.test(`${reply.getHeader('content-type')}`)
    const isWhole = typeof payload === 'string' || Buffer.isBuffer(payload)
    if (!isText || !isWhole || !headers['accept-encoding']?.includes('gzip')) return payload
    reply.header('content-encoding', 'gzip').removeHeader('content-length')
    return compress(payload, {level: 1})
  })

  addControls(app)
  addMedia(app)
  serveFolder(app, path.join(__dirname, '../assets/fonts'), '/media/fonts')
  for (const {prefixes, routes} of services)
    for (const prefix of prefixes)
      app.register(
        async scope => {
          scope.addHook('onRequest', async ({routeOptions, headers}) => {
            if (!routeOptions.config.isPublic && headers['x-api-key'] !== WEB_API_KEY)
              throw new HttpError(403, 'The request carries no valid x-api-key.')
          })
          scope.addHook('onResponse', async () => saveStateSoon())
          routes(scope)
        },
        {prefix: `/${prefix}`},
      )
  if (appFolder) serveFolder(app, path.resolve(appFolder))
  return app
}
