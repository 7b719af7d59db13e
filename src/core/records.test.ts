import {isSet} from './records'

test.each([
  [true, [true, 1, 2, '1', '2', 'true', 'enabled', '0-9', 'Maharashtra', [7]]],
  [false, [undefined, null, false, 0, Number.NaN, '', '0', 'false', 'False']],
])('`isSet` is %s for %j', (isOn, flags) => {
  for (const flag of flags) expect([flag, isSet(flag)]).toEqual([flag, isOn])
})
