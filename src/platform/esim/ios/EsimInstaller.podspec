Pod::Spec.new do |s|
  s.name = 'EsimInstaller'
  s.version = '1.0.0'
  s.summary = 'Installs eSIM profiles'
  s.author = 'Tavro'
  s.homepage = 'https://docs.expo.dev/modules/'
  s.license = { :type => 'UNLICENSED' }
  s.platforms = { :ios => '16.4' }
  s.source = { :git => '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.frameworks = 'CoreTelephony'
  s.source_files = '**/*.swift'
end
