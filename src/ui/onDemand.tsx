import {type ComponentType, useEffect, useEffectEvent, useState} from 'react'

interface Needed {
  visible: boolean
  onClose: () => void
}

/**
 * A sheet whose code is loaded when it is first opened: `onDemand(() => import('./FilterSheet'), 'FilterSheet')`. If
 * that fails, the sheet counts as closed, so that the next press retries.
 */
export function onDemand<Name extends string, Props extends Needed>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) {
  let loaded: ComponentType<Props> | undefined

  // biome-ignore lint/correctness/noComponentHookFactories: made once, when its module loads
  function OnDemand(props: Props) {
    const {visible} = props
    const [Sheet, setSheet] = useState(() => loaded)
    const close = useEffectEvent(() => props.onClose())

    useEffect(() => {
      if (!visible || Sheet) return
      load().then(module => {
        loaded = module[name]
        setSheet(() => module[name])
      }, close)
    }, [visible, Sheet])

    return Sheet && <Sheet {...props} />
  }
  return OnDemand
}
