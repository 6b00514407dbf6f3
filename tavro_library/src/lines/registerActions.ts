import type { Translate } from '../foundation/configuration/libraryConfig';
import { RegisterTypeEnum } from '../foundation/session/userSession';
import { ButtonStyleEnum } from '../foundation/values/buttons';

/** A choice of where to register a bought line. */
export interface RegisterAction {
  id: RegisterTypeEnum;
  buttonVariant: ButtonStyleEnum;
  title: string;
}

const { SAME_ACCOUNT, NEW_ACCOUNT, OTHER_ACCOUNT } = RegisterTypeEnum;

export const buildRegisterTypeOptions = (translate: Translate): RegisterAction[] => [
  {
    id: SAME_ACCOUNT,
    buttonVariant: ButtonStyleEnum.Primary,
    title: translate('register.thisAccount'),
  },
  {
    id: NEW_ACCOUNT,
    buttonVariant: ButtonStyleEnum.Tertiary,
    title: translate('register.newAccount'),
  },
  {
    id: OTHER_ACCOUNT,
    buttonVariant: ButtonStyleEnum.Link,
    title: translate('register.otherAccount'),
  },
];

interface Purchase {
  isTvr2551Enabled: boolean;
  /** Bought at a point of sale. */
  isOfflineOrder: boolean;
  isRegisteredContact: boolean;
  /** No other line of the account is registered. */
  isFirstRegistration: boolean;
  /** The account has many other lines, and may have no room left. */
  isLimitReached: boolean;
  /** The back end has refused another line, so the buyer can open an account for it. */
  isAccountFull: boolean;
}

/** Where a line can be registered. */
export function getOfferedRegisterTypes({
  isTvr2551Enabled,
  isOfflineOrder,
  isRegisteredContact,
  isFirstRegistration,
  isLimitReached,
  isAccountFull,
}: Purchase) {
  if (isAccountFull) return [NEW_ACCOUNT, OTHER_ACCOUNT];
  const isOffered: Record<RegisterTypeEnum, boolean> = isTvr2551Enabled
    ? {
        [SAME_ACCOUNT]: isRegisteredContact || !isOfflineOrder,
        [NEW_ACCOUNT]: !isRegisteredContact,
        [OTHER_ACCOUNT]: true,
      }
    : {
        [SAME_ACCOUNT]: !isLimitReached && !isOfflineOrder,
        [NEW_ACCOUNT]: !isFirstRegistration || isOfflineOrder || !isRegisteredContact,
        [OTHER_ACCOUNT]: true,
      };
  return Object.values(RegisterTypeEnum).filter((type) => isOffered[type]);
}
