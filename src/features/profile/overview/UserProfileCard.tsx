import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import {isSet} from '#/core/records'
import {initialsOf} from '#/core/text'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {ProfileOverview, Reply} from '#/services/EditProfileService'
import {useSavedPhoto} from '#/shared/useSavedPhoto'
import type {Requested} from '#/store/useRequest'
import {framedBox} from '#/ui/cardBox'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {VerifiedCheckSVG} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading2} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {EditButton, SectionContent, SkeletonLines} from '../ProfileSection'

interface UserProfileCardProps {
  request: Requested<Reply<ProfileOverview>>
  onEditClick: () => void
  onVerify: (what: 'mobile' | 'email') => void
}

/** The student's photo, name and contacts, on the purple header. */
export function UserProfileCard({request, onEditClick, onVerify}: UserProfileCardProps) {
  const [newPhoto] = useSavedPhoto()
  const {name, profile_picture} = request.data?.data?.response_json ?? {}
  return (
    <View style={styles.card}>
      <View style={styles.avatar}>
        <Picture
          uri={newPhoto?.uri ?? checkImageUrl(profile_picture)}
          style={styles.photo}
          fallback={<CustomText style={styles.initials}>{initialsOf(name, 2)}</CustomText>}
        />
      </View>
      <View style={styles.edit}>
        <EditButton label="Edit personal details" onPress={onEditClick} />
      </View>
      <SectionContent request={request} what="your details" loader={<Loading />}>
        {reply => <Details user={reply?.data?.response_json ?? {}} onVerify={onVerify} />}
      </SectionContent>
    </View>
  )
}

interface DetailsProps extends Pick<UserProfileCardProps, 'onVerify'> {
  user: Partial<ProfileOverview>
}

function Details({user, onVerify}: DetailsProps) {
  const navigation = useNavigation()
  const {name, location, mobile_number, mobile_verify, email, email_verify, about} = user
  return (
    <View style={styles.details}>
      <Heading2 text={name} textStyle={styles.centred} />
      <CustomText style={styles.place}>{location?.loc_string}</CustomText>
      <GradientLineSeparator width={32} />
      <Contact
        text={`+91 ${mobile_number ?? ''}`}
        isVerified={isSet(mobile_verify)}
        what="mobile number"
        onVerify={() => onVerify('mobile')}
      />
      {!!email && (
        <>
          <GradientLineSeparator width={32} />
          <Contact
            text={email}
            isVerified={isSet(email_verify)}
            what="email"
            onVerify={() => onVerify('email')}
          />
        </>
      )}
      <GradientLineSeparator width="100%" />
      {about ? (
        <CustomText style={styles.about}>{about}</CustomText>
      ) : (
        <PressableFade
          onPress={() => navToScreen(navigation, APP_SCREENS.EDIT_PERSONAL_DETAILS, NAV_ACTION.NAVIGATE)}
          hitSlop={12}
        >
          <CustomText style={[styles.about, styles.link]}>+Add a note about yourself</CustomText>
        </PressableFade>
      )}
    </View>
  )
}

interface ContactProps {
  text?: string
  isVerified?: boolean
  what: string
  onVerify: () => void
}

const Contact = ({text, isVerified, what, onVerify}: ContactProps) => (
  <View style={styles.contact}>
    <CustomText style={styles.contactText} numberOfLines={1}>
      {text}
    </CustomText>
    {isVerified ? (
      <VerifiedCheckSVG accessibilityLabel="Verified" />
    ) : (
      <>
        <View style={styles.bar} />
        <PressableFade onPress={onVerify} accessibilityLabel={`Verify ${what}`} hitSlop={12}>
          <CustomText style={styles.link}>Verify</CustomText>
        </PressableFade>
      </>
    )}
  </View>
)

const Loading = () => (
  <SkeletonLines
    style={styles.details}
    lines={[
      [200, 20],
      [100, 20],
      [150, 16],
      [190, 16],
      [200, 20],
    ]}
  />
)

const AVATAR = 80

const styles = StyleSheet.create({
  card: {
    ...framedBox,
    // Leaves space for the back button and half of the photo.
    marginTop: 24 + AVATAR / 2,
    marginHorizontal: 16,
    paddingTop: AVATAR / 2 + 8,
    paddingBottom: 16,
    paddingHorizontal: 16,
  },
  avatar: {
    position: 'absolute',
    top: -AVATAR / 2,
    alignSelf: 'center',
    width: AVATAR,
    height: AVATAR,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR / 2,
    borderWidth: 3,
    borderColor: THEME_COLORS.WHITE_COLOR,
    backgroundColor: THEME_COLORS.PURPLE_7,
    overflow: 'hidden',
  },
  photo: {width: '100%', height: '100%'},
  initials: {fontSize: 24, lineHeight: 32, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: COLORS.WHITE_COLOR},
  edit: {position: 'absolute', top: 16, end: 16},
  details: {alignItems: 'center'},
  centred: {textAlign: 'center'},
  place: {maxWidth: '100%', textAlign: 'center', color: THEME_COLORS.DARK_4},
  contact: {flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%'},
  contactText: {flexShrink: 1, fontSize: 14, lineHeight: 20},
  bar: {width: 1, height: 12, backgroundColor: THEME_COLORS.DARK_2},
  link: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.BLUE_2},
  // In a browser, a long word would overflow the card.
  about: {maxWidth: '100%', fontSize: 14, lineHeight: 20, textAlign: 'center'},
})
