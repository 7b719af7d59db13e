import assert from 'node:assert/strict'
import {signInCases} from '../sandbox/signInCases'
import type {StudentApp} from './StudentApp'

/** Returns the mobile number of a case in the README's table, found by a part of its description. */
export function numberWith(part: string) {
  const found = signInCases.find(({description}) => description.includes(part))
  assert.ok(found, `No number is for "${part}"`)
  return found.mobile
}

export async function enterNumber(app: StudentApp, mobile: string, link?: string) {
  await app.open({onboarded: true, link})
  await app.type('Enter mobile number', mobile)
}
export async function askForCode(app: StudentApp, mobile: string, link?: string) {
  await enterNumber(app, mobile, link)
  await app.tap('Request OTP')
  await app.see('Verify Mobile Number')
}
export const enterCode = (app: StudentApp, code = '1234') => app.type('Digit 1 of 4', code)
export const seeHome = (app: StudentApp) => app.find('Discover').waitFor()
