/** Routes of the registration of a bought line. */
export const RegisterStackScreensEnum = {
  REGISTER: 'Register',
  REGISTER_SUCCESS: 'RegisterSuccess',
  REGISTER_ANOTHER_ACCOUNT: 'RegisterAnotherAccount',
} as const;
