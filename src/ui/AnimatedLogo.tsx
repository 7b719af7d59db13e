import {StyleSheet} from 'react-native'
import {Looping} from '#/platform/Looping'
import {Logo, LogoStar} from './Logo'

/** The logo on a dark ground while the start takes longer: it floats a little, and its star twinkles. */
export function AnimatedLogo({height = 64}: {height?: number}) {
  // The sign's 64 units are drawn 60 high.
  const mark = (height * 64) / 60
  return (
    <Looping motion="float">
      <Logo height={height} white star={false} />
      <Looping motion="twinkle" style={[styles.star, {top: mark * 0.225, left: mark * 0.248}]}>
        <LogoStar height={mark} />
      </Looping>
    </Looping>
  )
}

const styles = StyleSheet.create({star: {position: 'absolute'}})
