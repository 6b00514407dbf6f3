import { getJourneys } from './container';
import type { Navigate } from './navigate';
import { AppStackScreensEnum, HelpStackScreensEnum } from './screenNames';
import { isMirelOnTabbar, type Visitor } from './visitor';

/** Opens the help, wherever the session's tabs keep it; above a journey, which can then go on. */
export function navigateToHelpStack({ navigate, ...visitor }: Visitor & { navigate: Navigate }) {
  if (getJourneys().length > 0) {
    navigate(AppStackScreensEnum.JOURNEY_HELP);
    return;
  }
  const help = {
    screen: AppStackScreensEnum.HELP_STACK,
    params: { screen: HelpStackScreensEnum.HELP },
  };
  navigate(
    AppStackScreensEnum.APP,
    isMirelOnTabbar(visitor) ? { screen: AppStackScreensEnum.MORE_STACK, params: help } : help,
  );
}
