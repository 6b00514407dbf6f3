/** Routes of the help stack. */
export const HelpStackScreensEnum = {
  HELP: 'Help',
  TROUBLESHOOTING: 'TroubleShooting',
} as const;
