import {StyleSheet, View} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {Circle, Path, Svg} from '#/platform/svg'
import {LogoMark, LogoStar} from './Logo'
import {THEME_COLORS} from './theme'

/** The logo as a spinner. */
export function LogoLoading({size = 100}: {size?: number}) {
  const mark = size * 0.56
  return (
    <View style={[styles.stage, {width: size, height: size}]}>
      <AnimatedView motion="turn" style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size} viewBox="0 0 100 100" fill="none">
          <Circle cx={50} cy={50} r={46} stroke={THEME_COLORS.PURPLE_2} strokeWidth={4} />
          <Path
            d="M50 4A46 46 0 0 1 96 50"
            stroke={THEME_COLORS.PRIMARY}
            strokeWidth={4}
            strokeLinecap="round"
          />
        </Svg>
      </AnimatedView>
      <View>
        <LogoMark height={mark} star={false} />
        <AnimatedView motion="twinkle" style={[styles.star, {top: mark * 0.325, left: mark * 0.307}]}>
          <LogoStar size={mark * 0.349} />
        </AnimatedView>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  stage: {alignItems: 'center', justifyContent: 'center'},
  star: {position: 'absolute'},
})
