import type { Translate } from '../foundation/configuration/libraryConfig';
import { groupPhoneNumber } from '../foundation/helpers/phoneNumbers';
import {
  type AccountSubscription,
  SessionProviderRoleEnum,
  type UserSession,
} from '../foundation/session/userSession';
import { ManageAccountEnum } from '../foundation/values/accounts';

const { REMOVE_NUMBER, MOVE_NUMBER, TRANSFER_NUMBER, CHANGE_ROLE_ADMIN } = ManageAccountEnum;

/** What is asked before a change. */
export interface ManageAccountConfirmation {
  title: string;
  description: string;
  /** Texts of the buttons. */
  confirmation: string;
  cancel: string;
  onConfirm: () => void;
  onCancel: () => void;
}

/** What is told after it. */
export interface ManageAccountSuccess {
  title: string;
  subTitle: string;
  /** Chooses the picture; there is none where nobody knows that it went as wished. */
  successIcon: ManageAccountEnum | undefined;
  /** The line has an account of its own now. */
  isNewNumber: boolean;
  description: string;
  /** Names the number by which its user can still be reached. */
  alternateDescription?: string;
  buttonLabel: string;
  onClose: () => void;
}

interface ConfirmHandlers {
  onConfirmRemoveNumber: () => void;
  onConfirmMoveNumber: () => void;
  onConfirmTransferNumber: () => void;
  onConfirmChangeRole: () => void;
}

interface ConfirmationKeys {
  title: string;
  description: string;
  button: string;
  handler: keyof ConfirmHandlers;
}

const removal: ConfirmationKeys = {
  title: 'manage.account.numberActions.remove.confirm.title',
  description: 'manage.account.numberActions.remove.confirm.description',
  button: 'modals.buttons.delete',
  handler: 'onConfirmRemoveNumber',
};

const removalByAgent: ConfirmationKeys = {
  title: 'manage.account.numberActions.remove.confirm.new.title',
  description: 'manage.account.numberActions.remove.confirm.new.description',
  button: 'modals.buttons.continue',
  handler: 'onConfirmRemoveNumber',
};

/** Of the user's own line, where it differs from that of another. */
const ownConfirmations: Partial<Record<ManageAccountEnum, ConfirmationKeys>> = {
  [MOVE_NUMBER]: {
    title: 'manage.account.numberActions.move.you.confirm.title',
    description: 'manage.account.numberActions.move.you.confirm.description',
    button: 'modals.buttons.move',
    handler: 'onConfirmMoveNumber',
  },
  [TRANSFER_NUMBER]: {
    title: 'manage.account.numberActions.transfer.you.confirm.title',
    description: 'manage.account.numberActions.transfer.you.confirm.description',
    button: 'modals.buttons.transfer',
    handler: 'onConfirmTransferNumber',
  },
};

const confirmations: Partial<Record<ManageAccountEnum, ConfirmationKeys>> = {
  [CHANGE_ROLE_ADMIN]: {
    title: 'manage.account.numberActions.role.to.admin.confirm.title',
    description: 'manage.account.numberActions.role.to.admin.confirm.description',
    button: 'modals.buttons.confirm',
    handler: 'onConfirmChangeRole',
  },
  [MOVE_NUMBER]: {
    title: 'manage.account.numberActions.move.confirm.title',
    description: 'manage.account.numberActions.move.confirm.description',
    button: 'modals.buttons.move',
    handler: 'onConfirmMoveNumber',
  },
  [TRANSFER_NUMBER]: {
    title: 'manage.account.numberActions.transfer.confirm.title',
    description: 'manage.account.numberActions.transfer.confirm.description',
    button: 'modals.buttons.transfer',
    handler: 'onConfirmTransferNumber',
  },
};

/** What a line is called; those without a name by their number. */
export const getLineName = ({ alias, msisdn }: AccountSubscription) =>
  alias || groupPhoneNumber(msisdn);

/** Nobody is left in the account once it goes. Who isn't an admin sees no other line there. */
export const isOnlyLine = ({ role, accountSubscriptions }: UserSession) =>
  role === SessionProviderRoleEnum.ADMIN && accountSubscriptions.length === 1;

interface ConfirmationOptions extends ConfirmHandlers {
  session: UserSession;
  translator: Translate;
  confirmationId: ManageAccountEnum;
  /** The line, or that of the new admin. */
  confirmationSubscription: AccountSubscription;
  resetState: () => void;
  enableSimTerminationAlternateContact: boolean;
  /** A care agent removes the line for the customer. */
  isAgentRemoval: boolean;
}

function findConfirmationKeys({
  session,
  confirmationId,
  confirmationSubscription,
  enableSimTerminationAlternateContact,
  isAgentRemoval,
}: ConfirmationOptions) {
  if (confirmationId === REMOVE_NUMBER) {
    if (isAgentRemoval) return removalByAgent;
    // It is asked later, together with the number to be reached by.
    return enableSimTerminationAlternateContact ? undefined : removal;
  }
  const isOwn = confirmationSubscription.msisdn === session.msisdn;
  return (isOwn && ownConfirmations[confirmationId]) || confirmations[confirmationId];
}

export function buildManageAccountConfirmation(
  options: ConfirmationOptions,
): ManageAccountConfirmation | undefined {
  const keys = findConfirmationKeys(options);
  if (!keys) return undefined;
  const { session, translator, confirmationSubscription: line, resetState } = options;
  const values = {
    alias: getLineName(line),
    msisdn: groupPhoneNumber(line.msisdn),
    context: isOnlyLine(session) ? 'onlyLine' : undefined,
  };
  return {
    title: translator(keys.title, values),
    description: translator(keys.description, values),
    confirmation: translator(keys.button),
    cancel: translator('modals.buttons.cancel'),
    onConfirm: options[keys.handler],
    onCancel: resetState,
  };
}

interface SuccessKeys {
  subTitle: string;
  description: string;
  /** In its place where a number to be reached by was given. */
  alternate?: string;
}

const ownSuccesses: Partial<Record<ManageAccountEnum, SuccessKeys>> = {
  [REMOVE_NUMBER]: {
    subTitle: 'manage.account.success.remove.you.subTitle',
    description: 'manage.account.success.remove.you.description',
    alternate: 'manage.account.success.remove.you.description.alternate',
  },
  [MOVE_NUMBER]: {
    subTitle: 'manage.account.success.move.you.subTitle',
    description: 'manage.account.success.move.you.description',
  },
  [TRANSFER_NUMBER]: {
    subTitle: 'manage.account.success.transfer.you.subTitle',
    description: 'manage.account.success.transfer.you.description',
  },
};

const successes: Partial<Record<ManageAccountEnum, SuccessKeys>> = {
  [REMOVE_NUMBER]: {
    subTitle: 'manage.account.success.remove.subTitle',
    description: 'manage.account.success.remove.description',
    alternate: 'manage.account.success.remove.description.alternate',
  },
  [MOVE_NUMBER]: {
    subTitle: 'manage.account.success.move.subTitle',
    description: 'manage.account.success.move.description',
  },
  [TRANSFER_NUMBER]: {
    subTitle: 'manage.account.success.transfer.subTitle',
    description: 'manage.account.success.transfer.description',
  },
};

/** Somebody else may have taken the line out of the account, and elsewhere than was asked for. */
const ownLeft: SuccessKeys = {
  subTitle: 'manage.account.left.you.subTitle',
  description: 'manage.account.left.you.description',
};

const left: SuccessKeys = {
  subTitle: 'manage.account.left.subTitle',
  description: 'manage.account.left.description',
};

export function buildManageAccountSuccess({
  session,
  translator,
  successId,
  hasOnlyLeft = false,
  successSubscription: line,
  alternateContact,
  clearUserSession,
  onCloseAction,
}: {
  session: UserSession;
  translator: Translate;
  successId: ManageAccountEnum;
  /** Whether this was done can't be said, but the line isn't in the account any more. */
  hasOnlyLeft?: boolean | undefined;
  successSubscription: AccountSubscription;
  /** Empty when none was given. */
  alternateContact: string;
  clearUserSession: () => void;
  onCloseAction: () => void;
}): ManageAccountSuccess | undefined {
  const isOwn = line.msisdn === session.msisdn;
  const [ownKeys, otherKeys] = hasOnlyLeft
    ? [ownLeft, left]
    : [ownSuccesses[successId], successes[successId]];
  const keys = (isOwn && ownKeys) || otherKeys;
  if (!keys) return undefined;
  const alias = getLineName(line);
  return {
    title: translator(hasOnlyLeft ? 'manage.account.left.title' : 'manage.account.success.title'),
    subTitle: translator(keys.subTitle, { number: groupPhoneNumber(line.msisdn) }),
    successIcon: hasOnlyLeft ? undefined : successId,
    isNewNumber: successId === TRANSFER_NUMBER && !hasOnlyLeft,
    description: translator(keys.description, { alias }),
    ...(keys.alternate &&
      alternateContact && {
        alternateDescription: translator(keys.alternate, {
          alias,
          alternateContact: groupPhoneNumber(alternateContact),
        }),
      }),
    buttonLabel: translator('modals.buttons.close'),
    // Nobody is left to be signed in.
    onClose:
      successId === REMOVE_NUMBER && isOwn && !hasOnlyLeft
        ? () => clearUserSession()
        : onCloseAction,
  };
}
