const fs = require('node:fs')
const path = require('node:path')

const ios = path.join(__dirname, 'ios')
const hasFirebaseFile =
  fs.existsSync(ios) &&
  fs.readdirSync(ios).some(name => fs.existsSync(path.join(ios, name, 'GoogleService-Info.plist')))

module.exports = {
  dependencies: {
    '@react-native-firebase/crashlytics': {
      // Its script in Xcode uploads symbols, and ends the build of an app without Firebase's file: the sandbox's.
      platforms: {ios: hasFirebaseFile ? {} : {scriptPhases: []}},
    },
  },
}
