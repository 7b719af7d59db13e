import {Keyboard, ScrollView, StyleSheet} from 'react-native'
import {wholeRecords} from '#/core/records'
import {useAppSelector} from '#/store/hooks'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'

interface Props {
  emailEntered: string
  onEmailSelect: (email: string) => void
}

/** Suggests addresses: the typed name with each of the common mail domains. */
export function EmailDomains({emailEntered, onEmailSelect}: Props) {
  const answer = useAppSelector(state => state.userSignUpFields.email_domains_data)
  const domains = wholeRecords(answer?.data?.values, 'value')
  if (emailEntered.length <= 3 || !domains.length) return null

  const [name] = emailEntered.split('@')
  return (
    <ScrollView
      nestedScrollEnabled
      style={styles.list}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
    >
      {domains.map(({value}) => {
        const email = `${name}@${value}`
        return (
          <PressableFade
            key={value}
            style={styles.row}
            onPress={() => {
              onEmailSelect(email)
              Keyboard.dismiss()
            }}
          >
            <CustomText>{email}</CustomText>
          </PressableFade>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: {height: 250, flexGrow: 0},
  row: {paddingVertical: 12, paddingHorizontal: 14},
})
