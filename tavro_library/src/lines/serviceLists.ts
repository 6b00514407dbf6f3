import type { CountryContent } from '../foundation/calls/deliveryContent';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { ButtonStyleEnum } from '../foundation/values/buttons';
import {
  ManagementServiceListItemType,
  ServiceManagementActionEnum,
  ServiceManagementActionIconsEnum,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';

/** The call-control list that a line has now. */
export interface ServiceManagementData {
  /** Nothing while it has none. */
  id?: ServiceManagementTabEnum;
  /** By their ISO codes. */
  countries: string[];
  numbers: string[];
  /** The call control on the line. */
  offerInstanceId?: string;
  /** As the server gave it. */
  initialListType?: string;
}

/** A number or a country on a list. */
export interface ServiceListItem {
  /** The number, or the country's ISO code. */
  id: string;
  value: string;
  /** The calling code of a country. */
  description?: string;
  type: ManagementServiceListItemType;
}

/** A country that can stand on a list. */
export interface ServiceCountry {
  isoCode: string;
  title: string;
  /** Its calling code. */
  indicative: string;
}

/** Numbers and countries together. */
export const SERVICE_LIST_LIMIT = 20;

/** What a press on "cancel", or outside the question, answers. */
export const CANCEL_CONFIRMATION = -1;

export const mapServiceCountry = ({
  isoCode,
  title,
  isoNumber = '',
}: CountryContent): ServiceCountry => ({ isoCode, title, indicative: isoNumber });

export const toCountryItem = ({ isoCode, title, indicative }: ServiceCountry): ServiceListItem => ({
  id: isoCode,
  value: title,
  ...(indicative && { description: `+${indicative}` }),
  type: ManagementServiceListItemType.COUNTRY,
});

export const toNumberItem = (number: string): ServiceListItem => ({
  id: number,
  value: number,
  type: ManagementServiceListItemType.NUMBER,
});

/** What the line has now, countries first. Those that nobody knows have no name to be shown by. */
export const mapServiceListToItems = (
  { countries, numbers }: ServiceManagementData,
  known: readonly ServiceCountry[],
): ServiceListItem[] => [
  ...countries.flatMap((code) =>
    known
      .filter(({ isoCode }) => isoCode === code)
      .slice(0, 1)
      .map(toCountryItem),
  ),
  ...numbers.map(toNumberItem),
];

/** The switch of a list. */
export interface ServiceManagementMainAction {
  id: ServiceManagementActionEnum;
  icon: ServiceManagementActionIconsEnum;
  title: string;
  description: string;
  isEnabled: boolean;
}

const { BLACKLIST, WHITELIST } = ServiceManagementTabEnum;

const LIST_SWITCHES = {
  [BLACKLIST]: {
    id: ServiceManagementActionEnum.ENABLE_BLACKLIST,
    icon: ServiceManagementActionIconsEnum.FORBIDDEN,
  },
  [WHITELIST]: {
    id: ServiceManagementActionEnum.ENABLE_WHITELIST,
    icon: ServiceManagementActionIconsEnum.FLAG,
  },
};

export const buildMainAction = (
  tab: ServiceManagementTabEnum,
  isEnabled: boolean,
  translate: Translate,
): ServiceManagementMainAction => ({
  ...LIST_SWITCHES[tab],
  title: translate(`manage.account.corvel.manage.${tab}.enable`),
  description: translate(`manage.account.corvel.manage.${tab}.enable.description`),
  isEnabled,
});

/** The list that an action switches on. */
export const findTabOfAction = (actionId: ServiceManagementActionEnum) =>
  [BLACKLIST, WHITELIST].find((tab) => LIST_SWITCHES[tab].id === actionId);

/** A question before a list is switched on. */
export interface ServiceConfirmationStep {
  title: string;
  description: string;
  actions: { id: number; title: string; type: ButtonStyleEnum; onPress: () => void }[];
}

/** One question, and a second one when the other list goes off for it. */
export const buildServiceManagementSteps = ({
  tab,
  isOtherEnabled,
  translate,
  onPress,
}: {
  tab: ServiceManagementTabEnum;
  isOtherEnabled: boolean;
  translate: Translate;
  onPress: (answer: number) => void;
}): ServiceConfirmationStep[] =>
  (isOtherEnabled ? [1, 2] : [1]).map((step, position) => ({
    title: translate(`manage.account.serviceManagement.enable.${tab}.step.${step}.title`),
    description: translate(
      `manage.account.serviceManagement.enable.${tab}.step.${step}.description`,
    ),
    actions: [
      {
        id: CANCEL_CONFIRMATION,
        title: translate('manage.account.serviceManagement.cancel'),
        type: ButtonStyleEnum.Tertiary,
        onPress: () => onPress(CANCEL_CONFIRMATION),
      },
      {
        id: position,
        title: translate('manage.account.serviceManagement.confirm'),
        type: ButtonStyleEnum.Primary,
        onPress: () => onPress(position),
      },
    ],
  }));
