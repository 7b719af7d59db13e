import type {HttpAnswer} from '#/core/http'
import {isRecord, listOf, textOf} from '#/core/records'
import type {LoginAnswer} from '#/services/AppApi'
import {recordBody} from './requests'

/**
 * Normalises the answer to a login, an OTP, a sign-up or a profile update, so that malformed fields are missing instead
 * of crashing a screen.
 */
export function loginAnswer(answer: HttpAnswer<LoginAnswer>): LoginAnswer {
  const body = recordBody(answer)
  const {data} = body
  if (!isRecord(data)) return {...body, data: undefined}
  const {required_field, form_label} = data
  return {
    ...body,
    data: {
      ...data,
      required_field: Array.isArray(required_field) ? listOf(required_field) : undefined,
      form_label: textOf(form_label),
    },
  }
}
