import {StyleSheet, View} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {COLORS} from './theme'

/** A tick that lights up, once: something has arrived. */
export const QnaTickAnimation = () => (
  <View style={styles.frame}>
    <AnimatedView motion="shine" style={styles.disc} />
    <View style={styles.place}>
      <AnimatedView motion="emerge">
        <View style={styles.tick} />
      </AnimatedView>
    </View>
  </View>
)

const SIZE = 50

const styles = StyleSheet.create({
  frame: {width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: COLORS.BLACK_COLOR},
  disc: {width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: 'green'},
  // The tick's corner hangs low, so its box stands a little above the middle.
  place: {position: 'absolute', inset: 0, bottom: 6, alignItems: 'center', justifyContent: 'center'},
  tick: {
    width: 20,
    height: 10,
    borderColor: COLORS.WHITE_COLOR,
    borderTopWidth: 4,
    borderRightWidth: 4,
    transform: [{rotate: '140deg'}],
  },
})
