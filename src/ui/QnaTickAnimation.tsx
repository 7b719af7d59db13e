import {StyleSheet, View} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {COLORS} from './theme'

/** A tick that is animated once, for a success. */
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
  // Optically centres the tick, whose corner is low.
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
