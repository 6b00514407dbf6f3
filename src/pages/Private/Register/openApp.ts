import { AppStackScreensEnum, resetNavigation } from '../../../navigation';

/** Leaves the registration for the home, which a registered line has. */
export const openApp = () => resetNavigation([{ name: AppStackScreensEnum.APP }]);
