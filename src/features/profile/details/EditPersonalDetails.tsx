import {Keyboard, StyleSheet, View} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import {isSet} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useDiscard} from '#/navigation/useDiscard'
import {today} from '#/platform/days'
import {SelectCityInputModal} from '#/shared/cities/SelectCityInputModal'
import {DateField} from '#/ui/form/DateField'
import {Field, Fields} from '#/ui/form/Field'
import {FormFrame} from '#/ui/form/FormFrame'
import {OneChoice} from '#/ui/form/OneChoice'
import {pickerStyles} from '#/ui/form/PickerBox'
import {TextArea} from '#/ui/form/TextArea'
import {TextField} from '#/ui/form/TextField'
import {YesOrNo} from '#/ui/form/YesOrNo'
import {LinkedinIcon, VerifiedCheckSVG} from '#/ui/icons'
import {Loaded} from '#/ui/Loaded'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading2} from '#/ui/Text'
import {TopBar} from '#/ui/TopBar'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {FieldsLoading, FormFoot} from '../form/FormFoot'
import {genderOptions} from '../form/fieldTables'
import {MAX_ABOUT_LENGTH} from './detailChecks'
import {ProfilePhoto} from './ProfilePhoto'
import {cityFrom} from './personalDetails'
import {useDetailsForm} from './useDetailsForm'

/** The form with the student's personal and contact details. */
export function EditPersonalDetails({navigation}: ScreenProps<'EditPersonalDetails'>) {
  const form = useDetailsForm()
  const {user, request, details, change, errors, isBusy} = form
  const {leave, discardSheet} = useDiscard(!!user && !isBusy, undefined, form.discard)

  const verifyEmail = () =>
    navToScreen(navigation, APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN, NAV_ACTION.NAVIGATE, {
      pageSource: 'EmailVerifyOtp',
      email: user?.email,
      otpOn: 'email',
    })

  return (
    <FormFrame
      isBusy={isBusy}
      header={<TopBar title="Personal details" onBackPress={leave} />}
      footer={
        <FormFoot
          message={form.error}
          problem={form.problem}
          canSave={request.status === 'ready' && !form.isPhotoComing}
          onSave={form.save}
        />
      }
    >
      <Loaded request={request} lost="We couldn’t load your details." loader={<FieldsLoading />}>
        {() => (
          <>
            <Heading2 text="Basic details" style={styles.heading} />
            <Fields>
              <ProfilePhoto
                uri={details.photo?.uri ?? checkImageUrl(user?.profile_picture)}
                name={user?.name}
                isComing={form.isPhotoComing}
                onPress={form.changePhoto}
              />
              <TextField
                label="Your first name*"
                placeholder="First name"
                autoCorrect={false}
                value={details.firstName}
                onChangeText={firstName => change({firstName})}
                error={errors.firstName}
              />
              <TextField
                label="Your last name"
                placeholder="Last name"
                autoCorrect={false}
                value={details.lastName}
                onChangeText={lastName => change({lastName})}
                error={errors.lastName}
              />
              <TextField label="Username*" placeholder="Username" value={user?.username} readOnly />
              <TextArea
                label="About you"
                placeholder="Write a few words about yourself! Share your interests, aspirations, or what brings you here."
                limit={MAX_ABOUT_LENGTH}
                value={details.aboutUser}
                onChangeText={aboutUser => change({aboutUser})}
                error={errors.aboutUser}
                returnKeyType="done"
                // Return ends the editing. Browsers ignore `submitBehavior`, and add a line break without a listener.
                blurOnSubmit
                onSubmitEditing={Keyboard.dismiss}
              />
              <DateField
                label="When is your birthday?"
                latest={today()}
                value={details.dateOfBirth}
                onChange={dateOfBirth => change({dateOfBirth})}
                error={errors.dateOfBirth}
              />
              <OneChoice
                label="Gender"
                options={genderOptions}
                text={({name}) => name}
                value={genderOptions.find(({name}) => name.toLowerCase() === details.gender?.toLowerCase())}
                onChange={({name}) => change({gender: name})}
              />
              <YesOrNo
                label="Do you have a passport?"
                value={details.hasPassport}
                onChange={hasPassport => change({hasPassport})}
              />
            </Fields>

            <View style={styles.divider} />
            <Heading2 text="Contact details" style={styles.heading} />
            <Fields>
              <ReadOnlyContact
                label="Your mobile number*"
                text={`+91  |  ${user?.mobile_number || 'Mobile number'}`}
                isVerified
              />
              <ReadOnlyContact
                label="Your email id"
                text={user?.email || 'Email id'}
                isVerified={isSet(user?.email_verify)}
                // Without an address, no code can be sent.
                onVerify={user?.email ? verifyEmail : undefined}
              />
              <SelectCityInputModal
                label="City you live in*"
                value={
                  details.city?.name
                    ? {id: details.city.location_id ?? '', loc_string: details.city.name}
                    : null
                }
                current_location={details.city?.loc_string}
                onChange={city => change({city: cityFrom(city)})}
              />
              <TextField
                label="Current state*"
                placeholder="Current state"
                value={details.city?.state ?? ''}
                readOnly
              />
            </Fields>

            <View style={styles.divider} />
            <Heading2 text="Social links" style={styles.heading} />
            <TextField
              label="LinkedIn"
              icon={<LinkedinIcon color={THEME_COLORS.BLUE_2} />}
              placeholder="Enter url"
              autoCapitalize="none"
              autoCorrect={false}
              inputMode="url"
              value={details.linkedin}
              onChangeText={linkedin => change({linkedin})}
              error={errors.linkedin}
            />
            <CustomText color={THEME_COLORS.DARK_4} style={styles.hint}>
              Example : linkedin.com/in/asha-verma
            </CustomText>
          </>
        )}
      </Loaded>
      {discardSheet}
    </FormFrame>
  )
}

interface ReadOnlyContactProps {
  label: string
  text: string
  isVerified?: boolean
  onVerify?: () => void
}

/** A read-only field for a number or address, which only a verification can change. */
const ReadOnlyContact = ({label, text, isVerified, onVerify}: ReadOnlyContactProps) => (
  <Field label={label}>
    <View style={[pickerStyles.box, styles.shown]}>
      <CustomText style={styles.shownText} numberOfLines={1}>
        {text}
      </CustomText>
      {isVerified ? (
        <VerifiedCheckSVG accessibilityLabel="Verified" />
      ) : (
        onVerify && (
          <PressableFade onPress={onVerify} hitSlop={12}>
            <CustomText style={styles.verify}>Verify</CustomText>
          </PressableFade>
        )
      )}
    </View>
  </Field>
)

const styles = StyleSheet.create({
  heading: {marginBottom: 16},
  divider: {height: 6, marginVertical: 28, marginHorizontal: -24, backgroundColor: THEME_COLORS.PURPLE_1},
  hint: {marginTop: 24},
  shown: {backgroundColor: THEME_COLORS.DARK_1},
  shownText: {flex: 1, fontSize: 16, lineHeight: 24, color: THEME_COLORS.DARK_4},
  verify: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.BLUE_2},
})
