import type {EmbeddedPageProps} from './types'

const ALLOWED = 'allow-scripts allow-forms allow-presentation allow-popups allow-popups-to-escape-sandbox'

/** Without "allow-same-origin", a page from the app's own host can't read the app's storage, which holds the login. */
const sandboxFor = (address: string) =>
  new URL(address, location.href).origin === location.origin ? ALLOWED : `${ALLOWED} allow-same-origin`

export const EmbeddedPage = ({
  address,
  title = 'Embedded page',
  style: {transform, ...style},
}: EmbeddedPageProps) => (
  <iframe
    src={address}
    title={title}
    sandbox={sandboxFor(address)}
    allow="fullscreen; encrypted-media; picture-in-picture"
    loading="lazy"
    style={{...style, transform: `scale(${transform[0].scale})`, border: 0, flexShrink: 0}}
  />
)
