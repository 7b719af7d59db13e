import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStudent} from '#/core/useStudent'
import {Inert} from '#/platform/Inert'
import type {LocationOption} from '#/services/EditProfileService'
import {SelectCityInputModal} from '#/shared/cities/SelectCityInputModal'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {postShipmentAddress} from '#/store/products'
import {Fields} from '#/ui/form/Field'
import {TextField} from '#/ui/form/TextField'
import {useSubmission} from '#/ui/form/useSubmission'
import {Sheet} from '#/ui/Sheet'
import {SheetButton} from '#/ui/SheetButton'
import {CustomText} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'

const EMPTY = {address: '', landmark: '', pincode: ''}

const LIMITS = {
  address: {max: 199, problem: 'Maximum 200 characters allowed.'},
  landmark: {max: 99, problem: 'Limit Exceed'},
} as const

const REQUIRED = 'Please check the above required fields for the shipping address.'
const WRONG_PINCODE = 'Please enter a valid 6 digits Indian pincode.'

type City = Pick<LocationOption, 'id' | 'loc_string'>

interface ShippingAddressModalProps {
  modalVisible: boolean
  setModalVisible: (isVisible: boolean) => void
  order_id?: number
  onSaved: () => void
}

/** Takes the address for the printed almanac. */
export function ShippingAddressModal({
  modalVisible,
  setModalVisible,
  order_id,
  onSaved,
}: ShippingAddressModalProps) {
  const dispatch = useAppDispatch()
  const user = useStudent()
  const name = `address for order ${order_id}`
  const [form, setForm] = useDraft(name, EMPTY)
  const [chosenCity, setCity] = useDraft<City | undefined>(`city for order ${order_id}`, undefined)
  /** The error messages of the fields. Only one shows at a time. */
  const [errors, setErrors] = useState<Partial<Record<keyof typeof form | 'city', string>>>({})
  const {run, isBusy, problem, setProblem, fail} = useSubmission('Your address wasn’t saved.', {
    form: name,
    isOpen: modalVisible,
  })

  const {location_id: id, location_name: loc_string} = user ?? {}
  const ownCity = id && loc_string ? {id, loc_string} : undefined
  const city = chosenCity ?? ownCity

  const change = (field: keyof typeof form) => (typed: string) => {
    const text = typed.trimStart()
    const limit = field === 'pincode' ? undefined : LIMITS[field]
    if (limit && text.length > limit.max) return setErrors({[field]: limit.problem})
    setForm({...form, [field]: text})
    setErrors({})
  }

  function chooseCity(chosen: City) {
    setCity(chosen)
    setErrors({})
  }

  function close() {
    setErrors({})
    setProblem()
    setModalVisible(false)
  }

  function cancel() {
    // While the address is being sent, its draft stays, in case that fails.
    if (!isBusy) setForm()
    close()
  }

  function submit() {
    const missing = !form.address ? 'address' : !city ? 'city' : undefined
    if (missing) return setErrors({[missing]: REQUIRED})
    if (!/^\d{6}$/.test(form.pincode)) return setErrors({pincode: WRONG_PINCODE})
    return run(async () => {
      const answer = await dispatch(
        postShipmentAddress({uid: user?.id, order_id, ...form, location: city?.id}),
      )
      if (!answer.done) return fail(answer)
      setForm()
      setCity()
      setModalVisible(false)
      onSaved()
    })
  }

  return (
    <Sheet
      visible={modalVisible}
      onClose={close}
      title="Please fill your shipping address"
      backdropOpacity={0.2}
      bodyStyle={styles.body}
    >
      <CustomText style={styles.note}>Required to ship printed copy of Almanac and Planner</CustomText>
      <Inert when={isBusy}>
        <Fields>
          <TextField
            label="Address (Building Number, Street & Area)"
            value={form.address}
            onChangeText={change('address')}
            error={errors.address}
          />
          <TextField
            label="Landmark (Optional)"
            value={form.landmark}
            onChangeText={change('landmark')}
            error={errors.landmark}
          />
          <SelectCityInputModal label="City/State" value={city} onChange={chooseCity} error={errors.city} />
          <TextField
            label="Pincode"
            value={form.pincode}
            onChangeText={text => {
              const digits = text.replace(/\D/g, '')
              if (digits.length <= 6) change('pincode')(digits)
            }}
            error={errors.pincode}
            keyboardType="number-pad"
          />
        </Fields>
      </Inert>
      {problem && <TryAgain message={problem} onPress={submit} style={styles.problem} />}
      <View style={styles.buttons}>
        <SheetButton label="Cancel" onPress={cancel} />
        <SheetButton label="Submit" onPress={submit} isFilled isBusy={isBusy} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 24, paddingBottom: 24},
  note: {marginBottom: 16},
  problem: {marginTop: 20},
  buttons: {flexDirection: 'row', gap: 16, marginTop: 32},
})
