import type {HttpAnswer} from '#/core/http'
import {isRecord, listOf, textOf} from '#/core/records'
import type {LoginAnswer} from '#/services/AppApi'
import {recordBody} from './requests'

/**
 * What the server says to a login, a code, a sign-up or a profile update. Whatever it really sent, its readers find a
 * record, lists and texts where they look for them, or nothing.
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
