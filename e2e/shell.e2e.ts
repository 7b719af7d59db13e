import {test} from './harness'

test('a first start shows the splash, then the slides', async ({app}) => {
  await app.open()
  await app.see('A Career is a life')
  await app.dontSee('A Career is a life')
})
