type Scaling = typeof import('./scaling')

/** Loads a new copy of the module for each device, since it reads the screen's size only once. */
function on(os: 'android' | 'ios', width: number, height: number, scale: number) {
  let scaling: Scaling | undefined
  jest.isolateModules(() => {
    const {Dimensions, Platform} = require('react-native')
    const window = {width, height, scale, fontScale: 1}
    Dimensions.set({window, screen: window})
    Platform.OS = os
    scaling = require('./scaling')
  })
  return scaling as Scaling
}

test.each([
  // window, [horizontal 16, vertical 20, font 16, small 10]
  ['ios', 375, 812, 2, [16, 20, 16, 12]],
  ['android', 375, 812, 2, [15, 19, 16, 12]],
  ['ios', 414, 896, 3, [18, 22, 17, 13]],
  ['android', 392, 780, 3, [16, 18, 16, 12]],
  // In landscape, the small sizes follow the height.
  ['android', 780, 392, 3, [32, 9, 33, 12]],
] as const)('sizes on %s, %i × %i at density %i', (os, width, height, scale, sizes) => {
  const {actuatedNormalizeHorizontal, actuatedNormalizeVertical, scaleFont, ScaleSize} = on(
    os,
    width,
    height,
    scale,
  )
  expect([
    actuatedNormalizeHorizontal(16),
    actuatedNormalizeVertical(20),
    scaleFont(16),
    ScaleSize(10),
  ]).toEqual(sizes)
})
