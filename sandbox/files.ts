import fs from 'node:fs'
import path from 'node:path'
import type {FastifyInstance} from 'fastify'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.pdf': 'application/pdf',
}

/** Serves the folder's files. The list is read once, so that no path in a URL can lead out of the folder. */
export function serveFolder(app: FastifyInstance, folder: string, under = '') {
  const files = new Set(
    fs
      .readdirSync(folder, {recursive: true, withFileTypes: true})
      .filter(entry => entry.isFile())
      .map(entry => path.join(entry.parentPath, entry.name)),
  )
  app.get(`${under}/*`, async (request, reply) => {
    const name = decodeURIComponent(request.url.split('?')[0] ?? '').slice(under.length)
    const file = path.join(folder, name === '/' ? 'index.html' : name)
    if (!files.has(file)) return reply.callNotFound()
    // The names of built scripts contain a hash, and fonts never change.
    const isImmutable = name.startsWith('/_expo/static/') || file.endsWith('.woff2')
    return reply
      .type(TYPES[path.extname(file)] ?? 'application/octet-stream')
      .header('cache-control', isImmutable ? 'max-age=31536000, immutable' : 'no-cache')
      .send(await fs.promises.readFile(file))
  })
}
