import {type ComponentType, useState} from 'react'

/**
 * For a screen that shows what its parameters name. New ones start it afresh, so that nothing that was chosen, typed or
 * opened for the last ones stays:
 *
 *   export const BookDetailScreen = perParams(Book)
 */
export function perParams<Props extends {route: {params?: object}}>(Screen: ComponentType<Props>) {
  return function PerParams(props: Props) {
    const {params} = props.route
    const [opening, setOpening] = useState({params, count: 0})
    if (opening.params !== params) setOpening({params, count: opening.count + 1})
    return <Screen key={opening.count} {...props} />
  }
}
