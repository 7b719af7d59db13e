/**
 * Pictures, drawn from what they show: `picture('college', 'Kaveri Institute of Technology')` is the address of a
 * campus that looks the same every time. drawings.ts has the kinds.
 *
 * Files that users send are kept by `keepUpload`, which answers their address.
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
/** A browser must never run what somebody sent, so anything but these is a plain download. */
const SHOWN = /^(image\/(png|jpeg|gif|webp|heic)|video\/(mp4|quicktime)|application\/pdf)$/

export async function keepUpload(file: File) {
  const name = randomUUID()
  uploads[name] = {type: file.type, content: Buffer.from(await file.arrayBuffer()).toString('base64')}
  return `/media/uploads/${name}`
}

export function addMedia(app: FastifyInstance) {
  app.get<{Params: {name: string}}>('/media/uploads/:name', publicRoute, async ({params}, reply) => {
    const upload = uploads[params.name]
    if (!upload) throw new HttpError(404, 'No such file')
    const type = SHOWN.test(upload.type) ? upload.type : 'application/octet-stream'
    return reply.type(type).send(Buffer.from(upload.content, 'base64'))
  })
  // Pictures that the app knows by their own names.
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

/** Real services send photos. A drawing in their place would cost a phone more than those. */
const RENDERING: ResvgRenderOptions = {
  fitTo: {mode: 'zoom', value: 1.5},
  font: {
    loadSystemFonts: false,
    fontFiles: [path.join(__dirname, '../node_modules/@expo-google-fonts/lora/700Bold/Lora_700Bold.ttf')],
  },
}
