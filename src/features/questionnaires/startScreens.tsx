/*
 * Defines the opening screens of the questionnaires. Each one passes its texts, a background image
 * and the route of its question screen to `IdpStartScreen`, and keeps no state of its own. The
 * image paths must stay literal strings, because the React Native bundler resolves `require` at
 * build time.
 */
import {APP_SCREENS} from '#/navigation/routes'
import {IdpStartScreen} from './kit/IdpStartScreen'

/**
 * Shared by the college and MBA screens, which differ only in the route they lead to. An edit here
 * changes both.
 */
const colleges = {
  heading: 'Find your dream college',
  subHeading: 'Lets get to know your college and location preferences..',
  backgroundImage: require('../../../assets/images/CollegeIdpBack.webp'),
}

export const CollegeIDP = () => <IdpStartScreen {...colleges} questions={APP_SCREENS.COLLEGE_IDP_HANDLER} />

export const MbaIDP = () => <IdpStartScreen {...colleges} questions={APP_SCREENS.MBA_IDP_HANDLER} />

export const StudyAbroadIdp = () => (
  <IdpStartScreen
    heading="Giving wings to your Career"
    subHeading="Lets start with your academic journey abroad"
    backgroundImage={require('../../../assets/images/studyAbroadIdp.webp')}
    questions={APP_SCREENS.STUDY_ABROAD_IDP_HANDLER}
  />
)

export const MedicalIdp = () => (
  <IdpStartScreen
    heading="Pursue your Medical dream"
    subHeading="Let’s know your preferences"
    backgroundImage={require('../../../assets/images/medicalIdp.webp')}
    questions={APP_SCREENS.MEDICAL_IDP_HANDLER}
  />
)

export const SchoolIdp = () => (
  <IdpStartScreen
    heading="Confused about your career?"
    subHeading="We can help you make the correct decision"
    backgroundImage={require('../../../assets/images/schoolIdp.webp')}
    questions={APP_SCREENS.SCHOOL_IDP_HANDLER}
  />
)

export const CertificationIdp = () => (
  <IdpStartScreen
    heading="Add another feather to your hat"
    subHeading="Explore now to boost your career"
    backgroundImage={require('../../../assets/images/CertificationIdp.webp')}
    questions={APP_SCREENS.CERTIFICATION_IDP_HANDLER}
  />
)
