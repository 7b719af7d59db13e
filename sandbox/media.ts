/**
 * Draws pictures by their names: `picture('college', 'Kaveri Institute of Technology')` is the URL of a campus that
 * looks the same every time. drawings.ts has the kinds.
 *
 * `saveUpload` stores a file that a user sends, and returns its URL.
 */
import {randomUUID} from 'node:crypto'
import path from 'node:path'
import {type ResvgRenderOptions, renderAsync} from '@resvg/resvg-js'
import type {FastifyInstance} from 'fastify'
import {DRAWINGS, draw, type Picture} from './drawings'
import {HttpError, publicRoute} from './service'
import {persisted} from './state'

export const picture = (kind: Picture, name: string) => `/media/${kind}/${encodeURIComponent(name)}.png`

const uploads = persisted<Record<string, {type: string; content: string}>>('uploads', {})
/** Other types are sent as downloads, since a browser must never execute an uploaded file. */
const SAFE_TYPES = /^(image\/(png|jpeg|gif|webp|heic)|video\/(mp4|quicktime)|application\/pdf)$/

export async function saveUpload(file: File) {
  const name = randomUUID()
  uploads[name] = {type: file.type, content: Buffer.from(await file.arrayBuffer()).toString('base64')}
  return `/media/uploads/${name}`
}

export function addMedia(app: FastifyInstance) {
  app.get<{Params: {name: string}}>('/media/uploads/:name', publicRoute, async ({params}, reply) => {
    const upload = uploads[params.name]
    if (!upload) throw new HttpError(404, 'No such file')
    const type = SAFE_TYPES.test(upload.type) ? upload.type : 'application/octet-stream'
    return reply.type(type).send(Buffer.from(upload.content, 'base64'))
  })
  // The app has the file names of these pictures built in.
  app.get<{Params: {name: string}}>('/media/idp_icon/Medical/:name', publicRoute, ({params}, reply) =>
    reply.redirect(picture('photo', params.name.replace(/\.png$/, ''))),
  )
  app.get<{Params: {kind: string; name: string}}>(
    '/media/:kind/:name',
    publicRoute,
    async ({params}, reply) => {
      const {kind, name} = params
      if (!Object.hasOwn(DRAWINGS, kind)) throw new HttpError(404, 'No such picture')
      const picture = await renderAsync(draw(kind as Picture, name.replace(/\.png$/, '')), RENDERING)
      return reply.type('image/png').header('cache-control', 'max-age=3600').send(picture.asPng())
    },
  )
}

/** PNG instead of SVG: a complex drawing takes a phone longer to render than the photos of real services. */
const RENDERING: ResvgRenderOptions = {
  fitTo: {mode: 'zoom', value: 1.5},
  font: {
    loadSystemFonts: false,
    fontFiles: [path.join(__dirname, '../node_modules/@expo-google-fonts/lora/700Bold/Lora_700Bold.ttf')],
  },
}
