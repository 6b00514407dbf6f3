import type { ApiError } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import {
  type AccountSubscription,
  SessionProviderRoleEnum,
} from '../foundation/session/userSession';
import type { ManageAccountEnum, ManageAccountErrorCodeEnum } from '../foundation/values/accounts';
import type { CustomerContact } from './manageNumberOtp';

const { Waiting } = RequestStatusEnum;

const newSteps = {
  removeFromAccount: Waiting,
  transferToAccount: Waiting,
  moveToAccount: Waiting,
  initiateOtp: Waiting,
  confirmOtp: Waiting,
  orders: Waiting,
  roles: Waiting,
};

export type JourneyStep = keyof typeof newSteps;

interface LineAction {
  id: ManageAccountEnum;
  line: AccountSubscription;
}

/** The way of one line out of the account. */
export interface ManageAccountJourney {
  /** Tells one journey from the next. */
  key: object;
  steps: Record<JourneyStep, RequestStatusEnum>;
  flowType: ManageAccountEnum | undefined;
  /** As both were at the beginning: by the end the line may have left the session, or its user. */
  line: AccountSubscription | undefined;
  accountId: string;
  /** What the user is asked to confirm. */
  confirmation: LineAction | undefined;
  /** What was done in the end, unless all that is known is that the line isn't in the account any more. */
  success: (LineAction & { hasOnlyLeft?: boolean }) | undefined;
  /** The account loses its only admin: another one is being chosen, or was. */
  isChoosingAdmin: boolean;
  newAdmin: string | undefined;
  /** The account that a line moves to is being chosen by one of its numbers, or was. */
  isChoosingDestination: boolean;
  destinationNumber: string | undefined;
  /** A number is asked for by which the line's user can still be reached. */
  isAskingForContact: boolean;
  alternateContact: string;
  /** Where the code goes, if not to the line. */
  contactToSendOTP: CustomerContact | undefined;
  otpTransactionId: string;
  /** Why the last code wasn't taken. */
  codeError: ApiError | undefined;
  /** Of a move that waits for its code. */
  shoppingCartId: string;
  /** Of a removal whose answer was lost. */
  unclearCartId: string | undefined;
  /** The last step was to take the line out of the account, and whether it did can't be told yet. */
  isUnclear: boolean;
  pendingOrders: boolean;
  errorCode: ManageAccountErrorCodeEnum | undefined;
}

export const createJourney = (): ManageAccountJourney => ({
  key: {},
  steps: newSteps,
  flowType: undefined,
  line: undefined,
  accountId: '',
  confirmation: undefined,
  success: undefined,
  isChoosingAdmin: false,
  newAdmin: undefined,
  isChoosingDestination: false,
  destinationNumber: undefined,
  isAskingForContact: false,
  alternateContact: '',
  contactToSendOTP: undefined,
  otpTransactionId: '',
  codeError: undefined,
  shoppingCartId: '',
  unclearCartId: undefined,
  isUnclear: false,
  pendingOrders: false,
  errorCode: undefined,
});

/** For each step, whether it is at this point. */
export const mapSteps = (
  { steps }: ManageAccountJourney,
  wanted: RequestStatusEnum,
): Record<JourneyStep, boolean> => ({
  removeFromAccount: steps.removeFromAccount === wanted,
  transferToAccount: steps.transferToAccount === wanted,
  moveToAccount: steps.moveToAccount === wanted,
  initiateOtp: steps.initiateOtp === wanted,
  confirmOtp: steps.confirmOtp === wanted,
  orders: steps.orders === wanted,
  roles: steps.roles === wanted,
});

/** Who can take over when a line's user is the only admin; nobody needs to when there is another. */
export function findSuccessors(lines: readonly AccountSubscription[], msisdn: string | undefined) {
  const others = lines.filter((line) => line.msisdn !== msisdn);
  if (others.some(({ isAdmin }) => isAdmin)) return [];
  return others.filter(({ role }) => role && role !== SessionProviderRoleEnum.NONE);
}
