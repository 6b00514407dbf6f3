/** The authentication tab and the routes of its stack. */
export const AuthStackEnum = {
  AUTH: 'Auth',
  ONBOARDING: 'Onboarding',
  ONBOARDING_STACK: 'OnboardingStack',
  LOGIN: 'Login',
  LOGIN_PASSCODE: 'LoginPasscode',
  REGISTER_STACK: 'RegisterStack',
} as const;
