Pod::Spec.new do |s|
  s.name = 'PushTaps'
  s.version = '1.0.0'
  s.summary = 'Reports which notification the user has tapped'
  s.author = 'Quillora'
  s.license = 'None'
  s.homepage = 'https://docs.expo.dev/modules/'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '*.swift'
  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
