/**
 * Renders the SVG drawings to the app's pictures. Run it after changing one of them:
 *
 *   npx tsx scripts/drawPictures.mts
 *
 * On a cheap phone, a drawing of many shapes renders more slowly than a small picture.
 */
import fs from 'node:fs'
import {chromium} from 'playwright-core'
import {getBrowser} from '../e2e/browser'

/** The drawing, the picture, and its width in pixels. */
const PICTURES = [
  ['onboarding_first_background.svg', 'images/onboarding_first_background.webp', 563],
  ['onboarding_first.svg', 'images/onboarding_first.webp', 750],
  ['onboarding_second.svg', 'images/onboarding_second.webp', 940],
  ['onboarding_third.svg', 'images/onboarding_third.webp', 940],
  ['dashboardCollegeCompare.svg', 'images/dashboardCollegeCompare.webp', 510],
  ['dashboardReview.svg', 'images/dashboardReview.webp', 450],
  ['dashboardNews.svg', 'images/dashboardNews.webp', 780],
  ['products.svg', 'images/products.webp', 760],
  ['no_products.svg', 'images/no_products.webp', 480],
  ['CollegeIdpBack.svg', 'images/CollegeIdpBack.webp', 750],
  ['studyAbroadIdp.svg', 'images/studyAbroadIdp.webp', 750],
  ['medicalIdp.svg', 'images/medicalIdp.webp', 750],
  ['schoolIdp.svg', 'images/schoolIdp.webp', 750],
  ['CertificationIdp.svg', 'images/CertificationIdp.webp', 750],
  ['icon.svg', 'icon.png', 1024],
  ['adaptive-icon.svg', 'adaptive-icon.png', 1024],
  ['white-icon.svg', 'adaptive-icon-monochrome.png', 1024],
  ['notification-icon.svg', 'notification-icon.png', 96],
  ['splash.svg', 'splash.png', 512],
  ['favicon.svg', 'favicon.png', 64],
] as const

const fonts = ['Poppins-Medium', 'Poppins-SemiBold', 'Poppins-Bold'].map(name => {
  const file = fs.readFileSync(`assets/fonts/${name}.woff2`, 'base64')
  return `@font-face{font-family:${name};src:url(data:font/woff2;base64,${file})}`
})

const browser = await chromium.launch({executablePath: getBrowser()})
for (const [drawing, picture, width] of PICTURES) {
  const svg = fs.readFileSync(`assets/drawings/${drawing}`, 'utf8')
  const [, , ownWidth = 0, height = 0] = /viewBox="(.+?)"/.exec(svg)?.[1]?.split(' ').map(Number) ?? []
  const page = await browser.newPage({viewport: {width: ownWidth, height}})
  await page.setContent(`<style>${fonts.join('')}body{margin:0}svg{display:block}</style>${svg}`)
  await page.evaluate('document.fonts.ready')
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setDefaultBackgroundColorOverride', {color: {r: 0, g: 0, b: 0, a: 0}})
  const format = picture.endsWith('.webp') ? 'webp' : 'png'
  const {data} = await devtools.send('Page.captureScreenshot', {
    format,
    quality: 86,
    clip: {x: 0, y: 0, width: ownWidth, height, scale: width / ownWidth},
  })
  fs.writeFileSync(`assets/${picture}`, data, 'base64')
  await page.close()
}
await browser.close()
