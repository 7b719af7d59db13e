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
  address: {most: 199, problem: 'Maximum 200 characters allowed.'},
  landmark: {most: 99, problem: 'Limit Exceed'},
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

/** Asks where to send the printed almanac. */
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
  /** Each field's own, one at a time. */
  const [wrong, setWrong] = useState<Partial<Record<keyof typeof form | 'city', string>>>({})
  const {run, isBusy, problem, fail} = useSubmission('Your address wasn’t saved.', {
    form: name,
    isOpen: modalVisible,
  })

  const ownCity = user?.location_id ? {id: user.location_id, loc_string: user.location_name} : undefined
  const city = chosenCity ?? ownCity

  const type = (field: keyof typeof form) => (typed: string) => {
    const text = typed.trimStart()
    const limit = field === 'pincode' ? undefined : LIMITS[field]
    if (limit && text.length > limit.most) return setWrong({[field]: limit.problem})
    setForm({...form, [field]: text})
    setWrong({})
  }

  function chooseCity(chosen: City) {
    setCity(chosen)
    setWrong({})
  }

  function cancel() {
    // What is on its way stays until it has arrived.
    if (!isBusy) setForm()
    setWrong({})
    setModalVisible(false)
  }

  function submit() {
    const missing = !form.address ? 'address' : !city ? 'city' : undefined
    if (missing) return setWrong({[missing]: REQUIRED})
    if (!/^\d{6}$/.test(form.pincode)) return setWrong({pincode: WRONG_PINCODE})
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
      onClose={() => setModalVisible(false)}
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
            onChangeText={type('address')}
            error={wrong.address}
          />
          <TextField
            label="Landmark (Optional)"
            value={form.landmark}
            onChangeText={type('landmark')}
            error={wrong.landmark}
          />
          <SelectCityInputModal label="City/State" value={city} onChange={chooseCity} error={wrong.city} />
          <TextField
            label="Pincode"
            value={form.pincode}
            onChangeText={text => type('pincode')(text.replace(/\D/g, ''))}
            error={wrong.pincode}
            keyboardType="number-pad"
            maxLength={6}
          />
        </Fields>
      </Inert>
      {/* Cancelling takes the address back, and with it what became of it. */}
      {problem && form.address !== '' && (
        <TryAgain message={problem} onPress={submit} style={styles.problem} />
      )}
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
