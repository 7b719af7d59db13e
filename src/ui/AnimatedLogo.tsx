import {StyleSheet} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {Logo, LogoStar} from './Logo'

/**
 * The floating logo that shows on a dark background while the start takes longer. The update prompt may cover it.
 */
export function AnimatedLogo({height = 50}: {height?: number}) {
  return (
    <AnimatedView motion="float">
      <Logo height={height} white star={false} />
      <AnimatedView motion="twinkle" style={[styles.star, {top: height * 0.308, left: height * 0.278}]}>
        <LogoStar size={height * 0.384} />
      </AnimatedView>
    </AnimatedView>
  )
}

const styles = StyleSheet.create({star: {position: 'absolute'}})
