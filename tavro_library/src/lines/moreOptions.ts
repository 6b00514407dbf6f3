/*
 * Describes what can be done with a line beyond the basic changes, and puts the texts for it
 * together. The caller works out the two call control statuses and passes them in; they are paired
 * here with translated titles and descriptions from one table of keys. Once an option is open, a
 * separate function picks the one warning that matters for it, and another builds the question
 * asked before unsubscribing. Nothing is fetched or stored here.
 */
import type { ProductPriceInfo } from '../catalogue/productData';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { ButtonStyleEnum } from '../foundation/values/buttons';
import {
  MoreOptionActionEnum,
  MoreOptionsStatusEnum,
  ServiceActionEnum,
} from '../foundation/values/lineServices';
import type { CorvelAction } from './corvelActions';
import type { ControlLiteProduct } from './lineCarts';
import type { ServiceManagementData } from './serviceLists';

const { CONTROL, CONTROL_LITE, TOO } = MoreOptionActionEnum;

/** Something that can be done with a line, and where it stands. */
export interface MoreOption {
  id: MoreOptionActionEnum;
  status: MoreOptionsStatusEnum;
  title: string;
  description: string;
}

/**
 * The list together with what the screen needs to show it. The status is a request status so that
 * the list can be treated like any other loaded data, although it is built without a request.
 */
interface MoreOptionsState {
  status: RequestStatusEnum;
  /** Another line's options can only be looked at. */
  isSelectNumberNotLoggedInNumber: boolean;
  actions: MoreOption[];
}

/** The option that is open. */
export interface MoreOptionsSelectedAction {
  id: MoreOptionActionEnum;
  title: string;
  description: string;
  productActions: readonly CorvelAction[];
  /** The option that has an order on its way. */
  wasAlreadyRequested?: MoreOptionActionEnum | undefined;
  /** The call control that the line has, in full or in part. */
  wasAlreadySubscribed?: MoreOptionActionEnum | undefined;
  /** The barrings that the call control takes the place of. */
  controlLiteSubscribedPOs: readonly ControlLiteProduct[];
  managementData?: ServiceManagementData;
  productPrice?: ProductPriceInfo | undefined;
  status?: MoreOptionsStatusEnum;
}

/**
 * Worked out by the caller, and copied unchanged into the options.
 */
export interface CorvelStatuses {
  corvelStatus: MoreOptionsStatusEnum;
  corvelLiteStatus: MoreOptionsStatusEnum;
}

/**
 * Being a full Record, the table must gain an entry when the enum gains a member, or it no longer
 * compiles. The lookup below relies on that and has no fallback.
 */
const OPTION_TEXTS: Record<MoreOptionActionEnum, { title: string; description: string }> = {
  [CONTROL]: {
    title: 'manage.account.corvel.action.title',
    description: 'manage.account.corvel.action.description',
  },
  [CONTROL_LITE]: {
    title: 'manage.account.corvel.lite.action.title',
    description: 'manage.account.corvel.lite.action.description',
  },
  [TOO]: { title: 'manage.account.too.title', description: 'manage.account.too.description' },
};

export const getMoreOptionTexts = (id: MoreOptionActionEnum, translate: Translate) => ({
  title: translate(OPTION_TEXTS[id].title),
  description: translate(OPTION_TEXTS[id].description),
});

/**
 * The two call control options are in the list whichever line is selected. TOO comes last, and
 * only if it is enabled and the selected line is the one logged in. With it enabled, the own line
 * therefore has three options and another line two.
 */
export function buildMoreOptionsActions({
  isSelectNumberNotLoggedInNumber,
  translate,
  corvelStatus,
  corvelLiteStatus,
  isTOOEnabled,
}: CorvelStatuses & {
  isSelectNumberNotLoggedInNumber: boolean;
  translate: Translate;
  isTOOEnabled: boolean;
}): MoreOptionsState {
  // TOO is given NOT_DEFINED below, since the caller supplies no status for it.
  const toOption = (id: MoreOptionActionEnum, status: MoreOptionsStatusEnum): MoreOption => ({
    id,
    status,
    ...getMoreOptionTexts(id, translate),
  });
  return {
    status: RequestStatusEnum.Success,
    isSelectNumberNotLoggedInNumber,
    actions: [
      toOption(CONTROL, corvelStatus),
      toOption(CONTROL_LITE, corvelLiteStatus),
      ...(isTOOEnabled && !isSelectNumberNotLoggedInNumber
        ? [toOption(TOO, MoreOptionsStatusEnum.NOT_DEFINED)]
        : []),
    ],
  };
}

/** The key of what has to be known about the open option, if there is anything. */
export function getActionsWarningMessage({
  id,
  wasAlreadySubscribed,
  wasAlreadyRequested,
}: Pick<MoreOptionsSelectedAction, 'id' | 'wasAlreadySubscribed' | 'wasAlreadyRequested'>) {
  // The order of these checks decides which warning wins, as just one is returned. TOO has a fixed
  // one, whatever is subscribed or requested.
  if (id === TOO) return 'manage.account.too.warning';
  // Matters only when the lite option is open and the line has a different call control. With
  // CONTROL subscribed, the key ends in the value of CONTROL, even if an order is also on its way.
  // With CONTROL_LITE itself subscribed, the check falls through to the next one.
  if (id === CONTROL_LITE && wasAlreadySubscribed && wasAlreadySubscribed !== CONTROL_LITE)
    return `manage.account.corvel.actions.alreadySubscribed.${wasAlreadySubscribed}`;
  // Names the option that was ordered, which need not be the open one.
  if (wasAlreadyRequested)
    return `manage.account.corvel.actions.alreadyInProgress.${wasAlreadyRequested}`;
  return undefined;
}

/** Asks before the call control ends. */
export const buildUnsubscribeQuestion = ({
  translate,
  onConfirm,
  onCancel,
}: {
  translate: Translate;
  onConfirm: () => void;
  onCancel: () => void;
}) => ({
  title: translate('manage.account.corvel.action.unsubscribe.modal.title'),
  description: translate('manage.account.corvel.action.unsubscribe.modal.description'),
  actions: [
    {
      id: ServiceActionEnum.UNSUBSCRIBE,
      title: translate('manage.account.corvel.actions.modal.confirm'),
      type: ButtonStyleEnum.Tertiary,
      onPress: onConfirm,
    },
    {
      id: ServiceActionEnum.UNSUBSCRIBE,
      title: translate('manage.account.corvel.actions.modal.cancel'),
      type: ButtonStyleEnum.Secondary,
      onPress: onCancel,
    },
  ],
});
