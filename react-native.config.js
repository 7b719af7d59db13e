const fs = require('node:fs')
const path = require('node:path')

const ios = path.join(__dirname, 'ios')
const hasFirebaseFile =
  fs.existsSync(ios) &&
  fs.readdirSync(ios).some(name => fs.existsSync(path.join(ios, name, 'GoogleService-Info.plist')))

module.exports = {
  dependencies: {
    // Android uses src/platform/Pager.tsx.
    'react-native-pager-view': {platforms: {android: null}},
    '@react-native-firebase/crashlytics': {
      // The script uploads symbols in Xcode. It would fail for the sandbox, which has no Firebase file.
      platforms: {ios: hasFirebaseFile ? {} : {scriptPhases: []}},
    },
  },
}
